import { useAppState, useLoad } from 'app/core/store/hooks';
import { useEffect } from 'react';

/** How it goes with what the mall knows of the person. Members are asked for at the start; a guest comes to the login. */
export function useAccount() {
  const load = useLoad({ type: 'user/getUserLevel' });
  const isGuest = useAppState(({ user }) => user.visitor === 'guest');
  const { askAgain } = load;
  useEffect(() => {
    if (isGuest) askAgain().catch(() => {});
  }, [isGuest, askAgain]);
  return load;
}
