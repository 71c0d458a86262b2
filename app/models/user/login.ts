import { Toast } from 'app/components/overlay/Toast';
import { areCookiesEnabled, clearCookies } from 'app/core/device/cookies';
import { getErrorMessage } from 'app/core/http/getErrorMessage';
import { RequestError } from 'app/core/http/httpClient';
import { fetchLoginStatus, getAccessToken, type LoginStatus } from 'app/core/http/loginStatus';
import { recoverFromServer, verifyOnServer } from 'app/core/http/unknownOutcome';
import { type Id, sameId } from 'app/core/id';
import { navigateTo } from 'app/core/navigation/actions';
import { mobileRule } from 'app/core/rules';
import { type Action, CancelledError } from 'app/core/store/action';
import { call, put, putAndWait, select } from 'app/core/store/effects';
import type { EffectsOf, SagaGenerator } from 'app/core/store/model';
import { Csrf } from 'app/core/valueHolders';
import type { LoginForm, LoginResult } from 'app/domain/login';
import { RESIGNED_MESSAGE } from 'app/domain/login';
import type { UserProfile } from 'app/domain/person';
import { unbindDeviceToken } from 'app/services/push';
import { getNeedCaptcha, getUserLevel, login, logout, quickLogin } from 'app/services/user';
import {
  continueAsGuest,
  endOtherSession,
  endSession,
  handleGuestStatus,
  switchToAccount,
} from './accountChange';
import type { Identity, UserState } from './state';

/** What a login leads to. */
export type LoginOutcome =
  | { next: 'done' }
  /** A merchant stands before what they have to do first. */
  | { next: 'elsewhere' }
  /** The account needs a mobile number; until then the app counts nobody as logged in. */
  | { next: 'bind'; activityUrl?: string; profile?: UserProfile }
  | { next: 'activity'; activityUrl: string }
  /** The person has been told why. */
  | { next: 'refused' }
  | { next: 'resigned' };

export interface LoginActions {
  /** Asks the server who is logged in. */
  'user/isLogin': Action;
  /**
   * Answers whether somebody is logged in, and asks the server while that isn't known. For a button that a guest can't
   * use: `if (!(await dispatch({ type: 'user/checkLogin' }))) return showLoginPopup(...)`.
   */
  'user/checkLogin': Action<Record<never, never>, boolean>;
  /** What the server said of who is logged in, whoever asked. */
  'user/applyLoginStatus': Action<{ payload: LoginStatus }>;
  /** The login form was closed. */
  'user/continueAsGuest': Action;
  'user/getUser': Action<Record<never, never>, UserState>;
  'user/getNeedCaptcha': Action<{ payload: { userName: string } }, boolean>;
  'user/login': Action<{ payload: { user: LoginForm; isFastLogin: boolean } }, LoginOutcome>;
  /** Answers false when a merchant was sent to another screen. */
  'user/loginSuccessHandle': Action<{ payload: { data?: LoginResult; profile?: UserProfile } }, boolean>;
  /** Answers whether the server let go of the login. */
  'user/logout': Action<{ payload: { accessToken?: string } }, boolean>;
}

/** A login without a usable mobile number leads to the binding; the mall's operators need none. */
const needsBinding = ({ redirect }: LoginResult, profile?: UserProfile) =>
  profile ? !mobileRule.test(profile.mobile ?? '') : redirect === '/bind-old';

function handleLoginError(failure: unknown): LoginOutcome {
  const message = getErrorMessage(failure);
  if (message === RESIGNED_MESSAGE) return { next: 'resigned' };
  Toast.info(message);
  return { next: 'refused' };
}

/** Who has come by a login whose answer got lost: a code by SMS would do no second time. */
const findNewLogin = async ({ authStatus, ownerId }: Identity): Promise<LoginResult | undefined> => {
  // Whoever is at the server may have been there before.
  if (authStatus === 'unknown') return undefined;
  const { id } = await getUserLevel();
  return authStatus !== 'guest' && sameId(id, ownerId) ? undefined : { id };
};

/** Without it the login stands all the same; the account's first load looks at it again. */
const tryLoadProfile = () => getUserLevel().catch(() => undefined);

/**
 * Completes a login. If only the first load of the account fails, the user is logged in all the same, so this returns true;
 * the error has been reported. Otherwise it returns the result of `user/loginSuccessHandle`.
 */
export function* tryFinishLogin(data: LoginResult, profile?: UserProfile): SagaGenerator<boolean> {
  try {
    return yield* putAndWait({ type: 'user/loginSuccessHandle', payload: { data, profile } });
  } catch (failure) {
    if (failure instanceof CancelledError) throw failure;
    return true;
  }
}

/** A login that the server doesn't know has ended. */
function ignoreExpiredSession(failure: unknown): true {
  if (failure instanceof RequestError && failure.status === 401) return true;
  throw failure;
}

const endServerSession = (accessToken: string): Promise<boolean> =>
  verifyOnServer(
    () => logout(accessToken).catch(ignoreExpiredSession),
    () => getUserLevel().then(() => false, ignoreExpiredSession),
  );

export const loginEffects: EffectsOf<LoginActions> = {
  *isLogin() {
    try {
      yield* call(fetchLoginStatus);
    } catch {
      // Nobody waits for it, and it is asked again.
    }
  },

  *checkLogin() {
    const { authStatus } = yield* select(({ user }) => user);
    if (authStatus === 'unknown') yield* call(fetchLoginStatus);
    return yield* select(({ user }) => user.isLogin);
  },

  *applyLoginStatus({ payload: { isLogin, result } }) {
    if (!isLogin || !result?.id) return yield* handleGuestStatus();
    const { authStatus } = yield* select(({ user }) => user);
    // The server's check doesn't know of numbers to bind.
    if (authStatus === 'binding') return;
    const isKnown = yield* switchToAccount('member', result.id, getAccessToken(result));
    if (!isKnown) yield* put({ type: 'user/getUserLevel' });
  },

  continueAsGuest,

  *getUser() {
    return yield* select(({ user }) => user);
  },

  *getNeedCaptcha({ payload: { userName } }) {
    const needCaptcha = yield* call(getNeedCaptcha, userName);
    yield* put({ type: 'user/success', payload: { needCaptcha } });
    return needCaptcha;
  },

  *login({ payload: { user, isFastLogin } }) {
    if (!areCookiesEnabled()) {
      Toast.info('您的浏览器禁用了Cookie，无法登录，请在设置中允许后重试', 3);
      return { next: 'refused' };
    }
    const before = yield* select((state) => state.user);
    const send = isFastLogin ? quickLogin : login;
    let data: LoginResult;
    try {
      data = yield* call(
        recoverFromServer,
        () => send(user),
        () => findNewLogin(before),
      );
    } catch (failure) {
      return handleLoginError(failure);
    }
    yield* endOtherSession(getUserId(data));
    const { source, activityUrl } = data.extra ?? {};
    const profile = source === 'ADMIN' ? undefined : yield* call(tryLoadProfile);
    if (needsBinding(data, profile)) {
      yield* switchToAccount('binding', getUserId(data), getAccessToken(data));
      return { next: 'bind', activityUrl, profile };
    }
    if (activityUrl) {
      yield* put({ type: 'user/loginSuccessHandle', payload: { data, profile } });
      return { next: 'activity', activityUrl };
    }
    return { next: (yield* tryFinishLogin(data, profile)) ? 'done' : 'elsewhere' };
  },

  *loginSuccessHandle({ payload: { data, profile } }) {
    if (!data) return true;
    yield* switchToAccount('member', getUserId(data), getAccessToken(data));
    yield* put({ type: 'user/bindDeviceToken' });
    // Whose sign stands over the home page is known by the time that the login leads there.
    yield* put({ type: 'user/setTrackShare' });
    return yield* putAndWait({ type: 'user/getUserLevel', payload: { profile } });
  },

  *logout({ payload: { accessToken = '' } }) {
    if (!(yield* call(endServerSession, accessToken))) {
      Toast.info('退出失败，请稍候再试');
      return false;
    }
    const { deviceToken } = yield* select(({ push }) => push);
    if (deviceToken) yield* call(() => unbindDeviceToken({ deviceToken }).catch(() => {}));
    // Applied at once: the pause between two changes of screen is for taps.
    yield* put({ type: 'router/apply', payload: navigateTo('Home') });
    yield* endSession();
    // The next write asks for a token of the new guest's own.
    Csrf.set('');
    yield* call(clearCookies);
    return true;
  },
};

const getUserId = ({ userId, id }: LoginResult): Id => userId || id || '';
