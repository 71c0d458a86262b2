import { Toast } from 'app/components/kit/Toast';
import type { RequestError } from 'app/core/http/httpClient';
import { checkUserIsLogin, rememberBaseUser } from 'app/core/http/loginStatus';
import type { Dispatch } from 'app/core/store/action';
import { messageOf } from 'app/onError';
import { showLoginPopup } from 'app/pages/user/login/showLoginPopup';
import { createNavigation } from './navigation';
import type { StackRoute, TabRoute } from './state';

const PROFILE_DELAY_MS = 500;

/**
 * Answers whether a logged-in user stands before a screen that needs one. A guest is offered the login, which leads
 * there. Whoever moved on while the server was asked is neither led on nor told anything.
 */
export async function passLoginGate(
  dispatch: Dispatch,
  { routeName, params }: StackRoute | TabRoute,
  isStillWanted: () => boolean,
): Promise<boolean> {
  try {
    const { body: user } = await checkUserIsLogin();
    if (!isStillWanted()) return false;
    if (routeName !== 'OldBindMobile') {
      setTimeout(() => void dispatch({ type: 'user/getUserLevel' }), PROFILE_DELAY_MS);
    }
    void rememberBaseUser(user);
    return true;
  } catch (failure) {
    if (!isStillWanted()) return false;
    if ((failure as RequestError).status === 401) {
      showLoginPopup({ navigation: createNavigation(dispatch), routeName, params });
    } else Toast.info(messageOf(failure));
    return false;
  }
}
