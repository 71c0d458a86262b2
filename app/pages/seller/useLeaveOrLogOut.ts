import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState } from 'app/core/store/hooks';
import { getRequiredMerchantStep } from 'app/domain/person/roles';
import { useLogOut } from '../auth/useLogOut';

/** Whoever the mall hasn't taken in yet leaves by logging out; others came by a link, and go back. */
export function useLeaveOrLogOut() {
  const isBlocked = useAppState(
    ({ user }) => getRequiredMerchantStep(user.loginInfo.extra ?? {}) !== undefined,
  );
  const logOut = useLogOut();
  const { navigate, goBack } = useNavigation();
  return async (text?: string) => {
    if (!isBlocked) return goBack();
    const isLoggedOut = await logOut(text).catch(() => false);
    return isLoggedOut || navigate('Home');
  };
}
