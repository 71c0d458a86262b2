import type { Action } from 'app/core/store/action';
import { createModel } from 'app/core/store/model';
import { initialUserState, type UserState } from 'app/models/user/state';
import type { User } from 'app/records/person';
import { noRoles, rolesOf } from 'app/records/person/roles';
import { type AccountActions, accountEffects } from './user/account';
import { type AddressActions, addressEffects } from './user/addresses';
import { type CodeActions, codeEffects } from './user/codes';
import { type CommissionActions, commissionEffects } from './user/commission';
import { type CouponActions, couponEffects } from './user/coupons';
import { type LoginActions, loginEffects } from './user/login';
import { type O2OShopActions, o2oShopEffects } from './user/o2oShop';
import { type RegistrationActions, registrationEffects } from './user/registration';
import { type SettingActions, settingEffects } from './user/settings';
import { type ShipmentActions, shipmentEffects } from './user/shipments';
import { type SocialActions, socialEffects } from './user/social';

export type { UserState };

interface ReducerActions {
  'user/success': Action<{ payload: Partial<UserState> }>;
  'user/clearLogin': Action;
  'user/detectUserRole': Action<{ payload: User }>;
  'user/setCommissionRuleDescInfo': Action<{ payload: UserState['commissionRuleDescInfo'] }>;
}

export interface UserActions
  extends ReducerActions,
    LoginActions,
    AccountActions,
    CodeActions,
    RegistrationActions,
    SocialActions,
    SettingActions,
    AddressActions,
    CouponActions,
    ShipmentActions,
    CommissionActions,
    O2OShopActions {}

/** Who is logged in, and what belongs to them. */
export const user = createModel({
  namespace: 'user',
  state: initialUserState,
  reducers: {
    success: (state, { payload }) => ({ ...state, ...payload }),
    clearLogin: (state) => ({
      ...state,
      ...noRoles,
      isLogin: false,
      userInfo: {},
      loginInfo: {},
      unReadMsgNum: 0,
    }),
    detectUserRole: (state, { payload }) => ({
      ...state,
      ...rolesOf(payload),
      shopId: payload.qiyuInfo?.shopSign?.id ?? state.shopId,
    }),
    setCommissionRuleDescInfo: (state, { payload }) => ({ ...state, commissionRuleDescInfo: payload }),
  },
  effects: {
    ...loginEffects,
    ...accountEffects,
    ...codeEffects,
    ...registrationEffects,
    ...socialEffects,
    ...settingEffects,
    ...addressEffects,
    ...couponEffects,
    ...shipmentEffects,
    ...commissionEffects,
    ...o2oShopEffects,
  },
  latest: [
    'getReceiverInfo',
    'getCaptcha',
    'getTokenCaptcha',
    'companyCaptcha',
    'getExpressInfo',
    'getChannelInfo',
    'getHistoryCommissionInfo',
    'getHistoryCommissionReceipt',
  ],
  leading: ['login', 'logout', 'register', 'createReceiverInfo', 'updateReceiverInfo'],
});
