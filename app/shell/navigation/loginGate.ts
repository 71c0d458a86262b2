import { showLoginPopup } from 'app/components/account/showLoginPopup';
import { Toast } from 'app/components/overlay/Toast';
import { getErrorMessage } from 'app/core/http/getErrorMessage';
import type { RequestError } from 'app/core/http/httpClient';
import { checkUserIsLogin } from 'app/core/http/loginStatus';
import { createNavigation } from 'app/core/navigation/navigation';
import type { StackRoute, TabRoute } from 'app/core/navigation/state';
import type { Dispatch } from 'app/core/store/action';
import { bindToAccount } from 'app/core/store/effectOrigin';
import type { AfterBindingOptions } from 'app/pages/auth/bindMobile/useAfterBinding';

const PROFILE_DELAY_MS = 500;

/**
 * Loads the profile. If it has no mobile number, opens the screen to bind one, which then opens the screen in `aims`.
 * Resolves to whether there is a number already.
 */
const requireMobileNumber = (dispatch: Dispatch, aims: AfterBindingOptions) =>
  dispatch({ type: 'user/getUserLevel', payload: { aims } });

/**
 * Call this before opening a screen that needs a login. Resolves to whether it may open now. Guests get the login form,
 * which opens the screen afterwards. If `isStillWanted` returns false because the user has moved on, this shows neither
 * a form nor an error.
 */
export async function checkLoginGate(
  dispatch: Dispatch,
  { routeName, params }: Pick<StackRoute | TabRoute, 'routeName' | 'params'>,
  isStillWanted: () => boolean,
): Promise<boolean> {
  try {
    await checkUserIsLogin();
    if (!isStillWanted()) return false;
    if (routeName === 'OldBindMobile') return true;
    const { isLogin } = await dispatch({ type: 'user/getUser' });
    // The session is valid, but the app counts users without a mobile number as logged out.
    if (!isLogin) return await requireMobileNumber(dispatch, { target: routeName, params });
    setTimeout(
      bindToAccount(() => void dispatch({ type: 'user/getUserLevel' })),
      PROFILE_DELAY_MS,
    );
    return true;
  } catch (failure) {
    if (!isStillWanted()) return false;
    if ((failure as RequestError).status === 401) {
      showLoginPopup({ navigation: createNavigation(dispatch), routeName, params });
    } else Toast.info(getErrorMessage(failure));
    return false;
  }
}
