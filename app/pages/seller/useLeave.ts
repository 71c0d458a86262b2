import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useLogOut } from '../user/useLogOut';

/** Whoever the mall hasn't taken in yet leaves by logging out. */
export function useLeave() {
  const logOut = useLogOut();
  const { navigate } = useNavigation();
  return async (text?: string) => {
    const isLoggedOut = await logOut(text).catch(() => false);
    if (!isLoggedOut) await navigate('Home');
  };
}
