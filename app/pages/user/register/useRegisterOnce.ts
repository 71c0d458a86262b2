import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { useLeaveLoginFor } from '../login/leaveLogin';

/** Whoever is told to register again hears that the account exists: the login shows whether it does. */
export function useRegisterOnce() {
  const leaveFor = useLeaveLoginFor();
  const logIn = () => leaveFor('Login', { operation: 'goBack' });
  return useSubmitOnce({ act: '注册', place: { name: '能否登录', open: logIn } });
}
