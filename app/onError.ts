import { dialogStack } from './components/dialog/dialogStack';
import { Toast } from './components/overlay/Toast';
import { Popup } from './components/sheet/Popup';
import { getErrorMessage, NETWORK_ERROR_MESSAGE } from './core/http/getErrorMessage';
import { RequestError } from './core/http/httpClient';
import { fetchLoginStatus } from './core/http/loginStatus';
import { isHandledByCaller } from './core/http/unknownOutcome';
import { navigateTo } from './core/navigation/actions';
import type { Dispatch } from './core/store/action';
import { bindToAccount, isStale } from './core/store/effectOrigin';
import { hasDeclinedLogin, hasTouched } from './core/tap';
import { isErrorVisible } from './core/visibleErrors';
import { wait } from './core/wait';

const TOAST_SECONDS = 2;
const RELOAD_PAUSE_MS = 5000;
const LOGIN_DELAY_MS = 200;
/** How long to wait for a screen to show a load error itself. If it does, no toast is needed. */
const INLINE_ERROR_DELAY_MS = 300;

/** Replaces some of the server's messages with friendlier ones. */
const friendlierMessages: Record<string, string> = { 优惠券超出设定发送量: '优惠券已经抢光啦~' };

let reloadedAt = 0;

/** Logs the error. For requests, omits the query and the body, because these may contain passwords or personal data. */
function logError(failure: unknown) {
  if (!(failure instanceof RequestError)) console.error(failure);
  else if (failure.response) console.error(failure.request, failure.status, failure.response.body?.message);
  else console.error(failure.request, failure.message);
}

/**
 * Shows the error in a toast. If loading data has failed, shows it only if no visible component reports the error, and
 * if no other toast has appeared in the meantime.
 */
function showError(failure: unknown, text: string, seconds?: number) {
  const isLoad = !(failure instanceof RequestError) || failure.request.startsWith('GET ');
  if (!isLoad) return Toast.info(text, seconds);
  // While the app starts, show no toasts for errors that the user hasn't caused. The screen shows what is missing.
  if (!hasTouched()) return;
  const before = Toast.getLastId();
  setTimeout(() => {
    if (!isErrorVisible() && Toast.getLastId() === before) Toast.info(text, seconds);
  }, INLINE_ERROR_DELAY_MS);
}

/**
 * After a 401 or 403, checks whether the session has expired. If so, opens the login form; otherwise reloads the
 * account.
 */
async function checkLogin(failure: RequestError, dispatch: Dispatch) {
  const { isLogin } = await fetchLoginStatus();
  const isWrite = !failure.request.startsWith('GET ');
  if (!isLogin && failure.status === 401 && !hasDeclinedLogin()) {
    Popup.hide();
    setTimeout(
      bindToAccount(() => void openLogin(dispatch)),
      LOGIN_DELAY_MS,
    );
    return;
  }
  if (!isLogin || isWrite) showError(failure, getErrorMessage(failure), TOAST_SECONDS);
  const now = Date.now();
  if (!isLogin || now - reloadedAt <= RELOAD_PAUSE_MS) return;
  reloadedAt = now;
  dispatch({ type: 'user/getUserInfo' });
}

/** Opens the login form, unless the user has logged in since the error. */
async function openLogin(dispatch: Dispatch) {
  const { isLogin } = await dispatch({ type: 'user/getUser' });
  if (isLogin) return;
  // Close open dialogs. Otherwise they would cover the login form, and still be open for the next user.
  dialogStack.closeDismissible();
  await dispatch(navigateTo('Login', { operation: 'goBack' }));
}

/** The global error handler. It is called with every error that an effect doesn't catch. */
export async function onError(failure: unknown, dispatch: Dispatch) {
  logError(failure);
  if (!(failure instanceof RequestError)) return showError(failure, NETWORK_ERROR_MESSAGE);
  // Wait until the caller of `handleUnknownOutcome` has received the error too.
  if (failure.isOutcomeUnknown) await wait();
  // Don't show the new user an error from the previous account.
  if (isStale(failure.origin) || isHandledByCaller(failure)) return;
  if (!failure.response) return showError(failure, NETWORK_ERROR_MESSAGE);
  const isLoginCheck = failure.request.endsWith('/api/user/hasLogin');
  if ((failure.status === 401 || failure.status === 403) && !isLoginCheck) {
    checkLogin(failure, dispatch).catch(() => {});
    return;
  }
  const message = getErrorMessage(failure);
  showError(failure, friendlierMessages[message] ?? message, TOAST_SECONDS);
}
