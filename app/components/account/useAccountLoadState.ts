import { hasData } from 'app/core/loading/hasData';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import { useAppState } from 'app/core/store/hooks';

/**
 * Loads the user's profile if it hasn't been loaded yet, and returns the state of the request. For guests, the request
 * opens the login form.
 */
export function useAccountLoadState() {
  const isKnown = useAppState(({ user }) => hasData(user.userInfo));
  return useStoreRequest({ type: 'user/getUserLevel' }, ({ user }) => user.userInfo, { enabled: !isKnown });
}
