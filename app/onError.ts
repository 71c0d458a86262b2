import { dialogStack } from './components/dialog/dialogStack';
import { Toast } from './components/overlay/Toast';
import { Popup } from './components/sheet/Popup';
import { getErrorMessage, NETWORK_ERROR_MESSAGE } from './core/http/getErrorMessage';
import { RequestError } from './core/http/httpClient';
import { fetchLoginStatus } from './core/http/loginStatus';
import { isHandledByCaller } from './core/http/unknownOutcome';
import { navigateTo } from './core/navigation/actions';
import { bindToAccount, isStale } from './core/store/account';
import type { Dispatch } from './core/store/action';
import { hasDeclinedLogin, hasTouched } from './core/tap';
import { isErrorVisible } from './core/visibleErrors';
import { wait } from './core/wait';

const TOAST_SECONDS = 2;
const RELOAD_PAUSE_MS = 5000;
const LOGIN_DELAY_MS = 200;
/** A screen takes that long at most to say itself what failed to load. */
const INLINE_ERROR_DELAY_MS = 300;

/** The server's words where the app has better ones. */
const friendlierMessages: Record<string, string> = { 优惠券超出设定发送量: '优惠券已经抢光啦~' };

let reloadedAt = 0;

/** Of a request that failed nothing is written down that the user typed or that lets anybody in. */
function logError(failure: unknown) {
  if (!(failure instanceof RequestError)) console.error(failure);
  else if (failure.response) console.error(failure.request, failure.status, failure.response.body?.message);
  else console.error(failure.request, failure.message);
}

/**
 * A load that failed is told once: on the screen, beside the button that helps, or else over it. Whatever has been said
 * meanwhile, such as a success, stays.
 */
function showError(failure: unknown, text: string, seconds?: number) {
  const isLoad = !(failure instanceof RequestError) || failure.request.startsWith('GET ');
  if (!isLoad) return Toast.info(text, seconds);
  // At the start nobody has asked for anything yet but the screen, which says itself what it lacks.
  if (!hasTouched()) return;
  const before = Toast.getLastId();
  setTimeout(() => {
    if (!isErrorVisible() && Toast.getLastId() === before) Toast.info(text, seconds);
  }, INLINE_ERROR_DELAY_MS);
}

/** A refused call may mean that the login has ended: the server is asked again. */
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

/** Whoever has logged in meanwhile isn't asked. */
async function openLogin(dispatch: Dispatch) {
  const { isLogin } = await dispatch({ type: 'user/getUser' });
  if (isLogin) return;
  // Close open questions, because they would cover the login and ask the next user.
  dialogStack.closeDismissible();
  await dispatch(navigateTo('Login', { operation: 'goBack' }));
}

/** The single error handler: every failure that an effect doesn't catch ends here. */
export async function onError(failure: unknown, dispatch: Dispatch) {
  logError(failure);
  if (!(failure instanceof RequestError)) return showError(failure, NETWORK_ERROR_MESSAGE);
  // It has yet to reach whoever waits for it.
  if (failure.isOutcomeUnknown) await wait();
  // What the former account was refused is nothing to tell the next one.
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
