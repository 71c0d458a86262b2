import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState } from 'app/core/store/hooks';
import { getRequiredMerchantStep } from 'app/domain/person/roles';
import { useLogOut } from '../auth/useLogOut';

/**
 * Returns a function that leaves the screen. Owners of a new shop are logged out, because they can't use the app before
 * they have completed all steps. Others go back.
 */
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
