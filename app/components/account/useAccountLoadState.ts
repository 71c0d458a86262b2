import { hasData } from 'app/core/loading/hasData';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import { useAppState } from 'app/core/store/hooks';

/**
 * Returns the request state of the user's profile. It is usually loaded when the app starts. For guests, the request
 * opens the login form.
 */
export function useAccountLoadState() {
  const isKnown = useAppState(({ user }) => hasData(user.userInfo));
  return useStoreRequest({ type: 'user/getUserLevel' }, ({ user }) => user.userInfo, { enabled: !isKnown });
}
