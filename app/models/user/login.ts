import { Toast } from 'app/components/overlay/Toast';
import { areCookiesEnabled, clearCookies } from 'app/core/device/cookies';
import { Csrf } from 'app/core/globals';
import { getErrorMessage } from 'app/core/http/getErrorMessage';
import { RequestError } from 'app/core/http/httpClient';
import { fetchLoginStatus, getAccessToken, type LoginStatus } from 'app/core/http/loginStatus';
import { recoverFromServer, verifyOnServer } from 'app/core/http/unknownOutcome';
import { type Id, sameId } from 'app/core/id';
import { navigateTo } from 'app/core/navigation/actions';
import { mobileRule } from 'app/core/regexRules';
import { type Action, CancelledError } from 'app/core/store/action';
import { call, put, putAndWait, select } from 'app/core/store/effects';
import type { EffectsOf, SagaGenerator } from 'app/core/store/model';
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

/** Result of a login. */
export type LoginOutcome =
  | { next: 'done' }
  /** Another screen was opened, because the owner of a partner shop must complete a step first. */
  | { next: 'elsewhere' }
  /** The account needs a mobile number. The user counts as a guest until one is bound. */
  | { next: 'bind'; activityUrl?: string; profile?: UserProfile }
  | { next: 'activity'; activityUrl: string }
  /** The login failed, and the user has seen the reason. */
  | { next: 'rejected' }
  | { next: 'resigned' };

export interface LoginActions {
  /**
   * Checks with the server who is logged in, and updates the state. Never rejects. To get the result, use
   * `user/checkLogin`.
   */
  'user/isLogin': Action;
  /**
   * Resolves to whether the user is logged in. If that isn't known yet, checks it with the server first. Use it before
   * actions that guests can't use: `if (!(await dispatch({ type: 'user/checkLogin' }))) return showLoginPopup(...)`.
   */
  'user/checkLogin': Action<Record<never, never>, boolean>;
  /** Updates the state after any login check, including those that the HTTP client sends itself. */
  'user/applyLoginStatus': Action<{ payload: LoginStatus }>;
  /** Logs the user out after they have closed the login form that was shown because their session had expired. */
  'user/continueAsGuest': Action;
  'user/getUser': Action<Record<never, never>, UserState>;
  'user/getNeedCaptcha': Action<{ payload: { userName: string } }, boolean>;
  'user/login': Action<{ payload: { user: LoginForm; isFastLogin: boolean } }, LoginOutcome>;
  /**
   * Loads the account after a login. Resolves to false if another screen was opened, because the owner of a partner
   * shop must complete a step first.
   */
  'user/loginSuccessHandle': Action<{ payload: { data?: LoginResult; profile?: UserProfile } }, boolean>;
  /** Resolves to whether the server ended the session. */
  'user/logout': Action<{ payload: { accessToken?: string } }, boolean>;
}

/** Whether the account still needs a mobile number. Accounts of operators need none. */
const needsBinding = ({ redirect }: LoginResult, profile?: UserProfile) =>
  profile ? !mobileRule.test(profile.mobile ?? '') : redirect === '/bind-old';

function handleLoginError(failure: unknown): LoginOutcome {
  const message = getErrorMessage(failure);
  if (message === RESIGNED_MESSAGE) return { next: 'resigned' };
  Toast.info(message);
  return { next: 'rejected' };
}

/**
 * Checks whether a login succeeded although its response was lost. The user can't simply try again, because a
 * verification code works only once.
 */
const findNewLogin = async ({ authStatus, ownerId }: Identity): Promise<LoginResult | undefined> => {
  // Without knowing the previous user, we can't tell whether the session on the server is new.
  if (authStatus === 'unknown') return undefined;
  const { id } = await getUserLevel();
  return authStatus !== 'guest' && sameId(id, ownerId) ? undefined : { id };
};

/** The profile is optional here. `user/getUserLevel` loads it again later. */
const tryLoadProfile = () => getUserLevel().catch(() => undefined);

/**
 * Loads the account after a login. Returns the result of `user/loginSuccessHandle`, or true if that fails, because the
 * user is logged in anyway and the error has already been reported.
 */
export function* tryFinishLogin(data: LoginResult, profile?: UserProfile): SagaGenerator<boolean> {
  try {
    return yield* putAndWait({ type: 'user/loginSuccessHandle', payload: { data, profile } });
  } catch (failure) {
    if (failure instanceof CancelledError) throw failure;
    return true;
  }
}

/** Resolves to true if the server doesn't know the session, because the user is logged out already then. */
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
      // The check runs again later, so the user needn't know.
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
    // The response doesn't say that the account still needs a mobile number.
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
      return { next: 'rejected' };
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
    // Load the referrer before the login form closes, because the home page shows their banner.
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
    // Apply this directly, because normal navigation is delayed after a tap.
    yield* put({ type: 'router/apply', payload: navigateTo('Home') });
    yield* endSession();
    // The CSRF token belongs to the old session. The next write requests a new one.
    Csrf.set('');
    yield* call(clearCookies);
    return true;
  },
};

const getUserId = ({ userId, id }: LoginResult): Id => userId || id || '';
