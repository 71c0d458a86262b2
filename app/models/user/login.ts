import { Toast } from 'app/components/kit/Toast';
import { RequestError } from 'app/core/http/httpClient';
import { askLoginStatus, type CheckedUser } from 'app/core/http/loginStatus';
import { type Id, sameId } from 'app/core/id';
import { mobileRule } from 'app/core/rules';
import { getStore, setStore } from 'app/core/storage/store';
import { sameAccount } from 'app/core/store/account';
import { type Action, Dropped } from 'app/core/store/action';
import { call, put, putAndWait, select } from 'app/core/store/effects';
import type { EffectRun, EffectsOf } from 'app/core/store/model';
import { messageOf } from 'app/onError';
import type { LoginForm, LoginResult } from 'app/records/login';
import type { UserProfile } from 'app/records/person';
import { unbindDeviceToken } from 'app/services/push';
import { getNeedCaptcha, getUserLevel, login, logout, quickLogin } from 'app/services/user';
import { enterAccount, leaveAccount } from './accountChange';
import type { UserState } from './state';

/** The server's word for an employee who has left and has to set a new password. */
export const RESIGNED = '用户已离职';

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
  'user/isLogin': Action<{ payload: { accessToken: string } }, { isLogin: boolean; user?: CheckedUser }>;
  /** Asks who is logged in and loads what is theirs. */
  'user/restoreLogin': Action<Record<never, never>, boolean>;
  'user/getUser': Action<Record<never, never>, UserState>;
  'user/getNeedCaptcha': Action<{ payload: { userName: string } }, boolean>;
  'user/login': Action<{ payload: { user: LoginForm; isFastLogin: boolean } }, LoginOutcome>;
  /** Answers false when a merchant was sent to another screen. */
  'user/loginSuccessHandle': Action<{ payload: { data?: LoginResult; profile?: UserProfile } }, boolean>;
  /** Answers whether the server let go of the login. */
  'user/logout': Action<{ payload: { accessToken?: string } }, boolean>;
}

const tokenOf = ({ accessToken, extra }: Pick<LoginResult, 'accessToken' | 'extra'>) =>
  accessToken || extra?.accessToken;

/** A login without a usable mobile number leads to the binding; the mall's operators need none. */
const needsBinding = ({ redirect }: LoginResult, profile?: UserProfile) =>
  profile ? !mobileRule.test(profile.mobile ?? '') : redirect === '/bind-old';

function refusal(failure: unknown): LoginOutcome {
  const message = messageOf(failure);
  if (message === RESIGNED) return { next: 'resigned' };
  Toast.info(message);
  return { next: 'refused' };
}

/** What is loaded beside the account itself. */
function* loadBadges(): EffectRun {
  yield* put({ type: 'user/getUnReadMsgNum' });
  yield* put({ type: 'cart/getCartCount' });
}

/** Whoever is logged in goes on, also when the first look at their account fails, which has been reported. */
function* stays(data: LoginResult, profile?: UserProfile): EffectRun<boolean> {
  try {
    return yield* putAndWait({ type: 'user/loginSuccessHandle', payload: { data, profile } });
  } catch (failure) {
    if (failure instanceof Dropped) throw failure;
    return true;
  }
}

/** A login that has ended at the server is already logged out. */
async function endLogin(accessToken: string): Promise<boolean> {
  try {
    return !!(await logout(accessToken));
  } catch (failure) {
    if (failure instanceof RequestError && failure.status === 401) return true;
    throw failure;
  }
}

export const loginEffects: EffectsOf<LoginActions> = {
  *isLogin({ payload: { accessToken } }) {
    const before = yield* select(({ user }) => user);
    const { isLogin, _csrf = '', result } = yield* call(askLoginStatus, 'checkUserIsLogin', accessToken);
    yield* sameAccount();
    const now = yield* select(({ user }) => user);
    // Who logged in while the server was asked is not logged out by the older answer.
    if (now.isLogin && !(before.isLogin && sameId(now.userId, before.userId)))
      return { isLogin: true, user: { id: now.userId, name: '' } };

    if (result?.id) {
      const isOther = yield* enterAccount(result.id);
      const token = tokenOf(result);
      if (token && (isOther || token !== accessToken)) yield* call(setStore, 'accessToken', token);
    }
    if (!isLogin && now.isLogin) {
      yield* put({ type: 'user/clearLogin' });
      yield* put({ type: 'cart/getCartCount' });
    }
    const known = result?.id ? { userId: result.id, shopId: result.shopId ?? '' } : {};
    yield* put({ type: 'user/success', payload: { isLogin, _csrf, ...known } });
    return { isLogin, user: result };
  },

  *restoreLogin() {
    const accessToken = yield* call(() => getStore('accessToken'));
    const { isLogin } = yield* putAndWait({ type: 'user/isLogin', payload: { accessToken } });
    if (!isLogin) return false;
    yield* loadBadges();
    yield* putAndWait({ type: 'user/getUserLevel' });
    return true;
  },

  *getUser() {
    return yield* select(({ user }) => user);
  },

  *getNeedCaptcha({ payload: { userName } }) {
    const needCaptcha = yield* call(getNeedCaptcha, userName);
    yield* put({ type: 'user/success', payload: { needCaptcha } });
    return needCaptcha;
  },

  *login({ payload: { user, isFastLogin } }) {
    let data: LoginResult;
    try {
      data = yield* call(isFastLogin ? quickLogin : login, user);
    } catch (failure) {
      return refusal(failure);
    }
    yield* enterAccount(idOf(data));
    const { source, activityUrl } = data.extra ?? {};
    const profile = source === 'ADMIN' ? undefined : yield* call(getUserLevel);
    if (needsBinding(data, profile)) return { next: 'bind', activityUrl, profile };
    if (activityUrl) {
      yield* put({ type: 'user/loginSuccessHandle', payload: { data, profile } });
      return { next: 'activity', activityUrl };
    }
    return { next: (yield* stays(data, profile)) ? 'done' : 'elsewhere' };
  },

  *loginSuccessHandle({ payload: { data, profile } }) {
    if (!data) return true;
    const userId = idOf(data);
    yield* enterAccount(userId);
    const accessToken = tokenOf(data);
    if (accessToken) yield* call(setStore, 'accessToken', accessToken);
    yield* put({ type: 'user/success', payload: { isLogin: true, userId } });
    yield* put({ type: 'user/bindDeviceToken' });
    yield* loadBadges();
    return yield* putAndWait({ type: 'user/getUserLevel', payload: { profile } });
  },

  *logout({ payload: { accessToken = '' } }) {
    if (!(yield* call(endLogin, accessToken))) {
      Toast.info('退出失败，请稍候再试');
      return false;
    }
    const { deviceToken } = yield* select(({ push }) => push);
    if (deviceToken) yield* call(() => unbindDeviceToken({ deviceToken }).catch(() => {}));
    yield* leaveAccount();
    return true;
  },
};

const idOf = ({ userId, id }: LoginResult): Id => userId || id || '';
