import type { Action } from 'app/core/store/action';
import { call } from 'app/core/store/effects';
import type { EffectsOf, SagaGenerator } from 'app/core/store/model';
import type { LoginResult, QqInfo } from 'app/domain/login';
import {
  alipayAuthInfo,
  alipayLogin,
  loginUserCenter,
  qqLogin,
  valiToken,
  wechatLogin,
} from 'app/services/socialLogin';
import { tryFinishLogin } from './login';

/** The screen to open after the redirect from a social login. */
export type SocialTarget = { routeName: 'Home' } | { routeName: 'SocialSignUp'; params: { code: string } };

export interface SocialLoginActions {
  'user/qqLogin': Action<{ payload: { qqInfo: QqInfo } }, LoginResult>;
  'user/wechatLogin': Action<{ payload: { code: string } }, LoginResult>;
  'user/alipayLogin': Action<{ payload: { authCode: string } }, LoginResult>;
  /** The signed string that Alipay's SDK needs to start a login. */
  'user/alipayAuthInfo': Action<Record<never, never>, string>;
  /** Links the social account to an existing account. Resolves to the same as `user/getUserLevel`. */
  'user/loginUserCenter': Action<{ payload: { user: { username: string; password: string } } }, boolean>;
  'user/getUserIdByToken': Action<{ payload: { code: string } }, SocialTarget>;
}

function* finishLogin(data: LoginResult): SagaGenerator<LoginResult> {
  yield* tryFinishLogin(data);
  return data;
}

export const socialLoginEffects: EffectsOf<SocialLoginActions> = {
  *qqLogin({ payload: { qqInfo } }) {
    return yield* finishLogin(yield* call(qqLogin, qqInfo));
  },
  *wechatLogin({ payload: { code } }) {
    return yield* finishLogin(yield* call(wechatLogin, code));
  },
  *alipayLogin({ payload: { authCode } }) {
    return yield* finishLogin(yield* call(alipayLogin, authCode));
  },
  alipayAuthInfo: () => call(alipayAuthInfo),
  *loginUserCenter({ payload: { user } }) {
    const data = yield* call(loginUserCenter, user);
    return yield* tryFinishLogin(data);
  },
  *getUserIdByToken({ payload: { code } }) {
    const account = yield* call(valiToken, code);
    return account?.userId ? { routeName: 'Home' } : { routeName: 'SocialSignUp', params: { code: '' } };
  },
};
