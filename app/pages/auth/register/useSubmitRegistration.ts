import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { useReplaceLogin } from '../login/leaveLogin';

/**
 * Submits a registration once. If the outcome is unknown, the user is sent to the login to see whether the account
 * exists, because registering again would fail if it does.
 */
export function useSubmitRegistration() {
  const replaceLogin = useReplaceLogin();
  const logIn = () => replaceLogin('Login', { operation: 'goBack' });
  return useSubmitOnce({ actionName: '注册', resultScreen: { name: '能否登录', open: logIn } });
}
