import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { useReplaceLogin } from '../login/leaveLogin';

/** Whoever is told to register again hears that the account exists: the login shows whether it does. */
export function useSubmitRegistration() {
  const leaveFor = useReplaceLogin();
  const logIn = () => leaveFor('Login', { operation: 'goBack' });
  return useSubmitOnce({ actionName: '注册', resultScreen: { name: '能否登录', open: logIn } });
}
