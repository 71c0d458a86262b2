import { hasData } from 'app/core/loading/hasData';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import { useAppState } from 'app/core/store/hooks';

/** The user's profile. It is usually known from the start of the app; loading a guest's opens the login form. */
export function useAccountLoadState() {
  const isKnown = useAppState(({ user }) => hasData(user.userInfo));
  return useStoreRequest({ type: 'user/getUserLevel' }, ({ user }) => user.userInfo, { enabled: !isKnown });
}
