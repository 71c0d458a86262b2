import { refreshSessionIfStale } from 'app/core/http/loginStatus';
import type { Id } from 'app/core/id';
import { isLoginScreen } from 'app/core/navigation/pageRegistry';
import { getCurrentScreen } from 'app/core/navigation/state';
import type { Action } from 'app/core/store/action';
import { put, select, take } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import { declineLogin } from 'app/core/tap';
import { withStructuralSharing } from 'app/core/withStructuralSharing';
import type { User } from 'app/domain/person';
import { getRoles, noRoles } from 'app/domain/person/roles';
import { type AuthStatus, type Identity, initialUserState, type UserState } from 'app/models/user/state';
import { type AccountActions, accountEffects } from './user/account';
import { type AddressActions, addressEffects } from './user/addresses';
import { type CommissionActions, commissionEffects } from './user/commission';
import { type CouponActions, couponEffects } from './user/coupons';
import { type LoginActions, loginEffects } from './user/login';
import { type O2OShopActions, o2oShopEffects } from './user/o2oShop';
import { type RegistrationActions, registrationEffects } from './user/registration';
import { type SettingActions, settingEffects } from './user/settings';
import { type ShipmentActions, shipmentEffects } from './user/shipments';
import { type SocialLoginActions, socialLoginEffects } from './user/socialLogin';
import { type VerificationCodeActions, verificationCodeEffects } from './user/verificationCodes';

export type { UserState };

interface ReducerActions {
  'user/success': Action<{ payload: Partial<Omit<UserState, keyof Identity>> }>;
  /** Dispatched only by `user/accountChange.ts`. */
  'user/setIdentity': Action<{ payload: { authStatus: AuthStatus; id: Id } }>;
  'user/detectUserRole': Action<{ payload: User }>;
  'user/setCommissionRuleDescInfo': Action<{ payload: UserState['commissionRuleDescInfo'] }>;
}

export interface UserActions
  extends ReducerActions,
    LoginActions,
    AccountActions,
    VerificationCodeActions,
    RegistrationActions,
    SocialLoginActions,
    SettingActions,
    AddressActions,
    CouponActions,
    ShipmentActions,
    CommissionActions,
    O2OShopActions {}

/** The user's account and everything that belongs to it. */
export const user = createModel({
  namespace: 'user',
  state: initialUserState,
  reducers: {
    success: (state, { payload }) => withStructuralSharing(state, { ...state, ...payload }),
    setIdentity: (state, { payload: { authStatus, id } }) => ({
      ...state,
      ...noRoles,
      userInfo: {},
      loginInfo: {},
      unReadMsgNum: 0,
      authStatus,
      isLogin: authStatus === 'member',
      userId: authStatus === 'member' ? id : '',
      ownerId: id || state.ownerId,
    }),
    detectUserRole: (state, { payload }) => ({
      ...state,
      ...getRoles(payload),
      shopId: payload.qiyuInfo?.shopSign?.id ?? state.shopId,
    }),
    setCommissionRuleDescInfo: (state, { payload }) => ({ ...state, commissionRuleDescInfo: payload }),
  },
  effects: {
    ...loginEffects,
    ...accountEffects,
    ...verificationCodeEffects,
    ...registrationEffects,
    ...socialLoginEffects,
    ...settingEffects,
    ...addressEffects,
    ...couponEffects,
    ...shipmentEffects,
    ...commissionEffects,
    ...o2oShopEffects,
  },
  /**
   * Runs after every change of screen. If the user closes the login form after their session has expired, logs them
   * out. Refreshes an old session when a tab is opened.
   */
  *watch() {
    let wasLoggingIn = false;
    while (true) {
      yield* take('router/apply');
      const { user, router } = yield* select((state) => state);
      const isLoggingIn = isLoginScreen(getCurrentScreen(router).routeName);
      const hasExpired = user.authStatus === 'guest' && user.ownerId !== '';
      if (hasExpired && !isLoggingIn && (wasLoggingIn || router.isTabNav))
        yield* put({ type: 'user/continueAsGuest' });
      if (wasLoggingIn && !isLoggingIn && !user.isLogin) declineLogin();
      if (router.isTabNav) refreshSessionIfStale();
      wasLoggingIn = isLoggingIn;
    }
  },
  latest: ['getReceiverInfo', 'getCaptcha', 'getTokenCaptcha', 'companyCaptcha', 'getUnReadMsgNum'],
  retryUntilLoaded: ['getUnReadMsgNum', 'getUserLevel'],
  leading: ['login', 'logout', 'register', 'createReceiverInfo', 'updateReceiverInfo'],
});
