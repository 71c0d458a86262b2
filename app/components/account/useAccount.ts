import { useAppState, useLoadState } from 'app/core/store/hooks';
import { useEffect } from 'react';

/** How it goes with what the mall knows of the person. Members are asked for at the start; a guest comes to the login. */
export function useAccount() {
  const load = useLoadState({ type: 'user/getUserLevel' });
  const isGuest = useAppState(({ user }) => user.visitor === 'guest');
  const { refetch } = load;
  useEffect(() => {
    if (isGuest) refetch().catch(() => {});
  }, [isGuest, refetch]);
  return load;
}
