import type { Id } from 'app/core/id';
import type { ReceiverInfo } from 'app/domain/address';
import type { CommissionProduct, CommissionStatistics, RuleImage } from 'app/domain/commission';
import type { Paging } from 'app/domain/paging';
import type { NeigouStatus, User, UserProfile } from 'app/domain/person';
import { noRoles, type Roles } from 'app/domain/person/roles';
import type { CompanyInfo } from 'app/domain/registration';
import type { ShareInfo } from 'app/domain/share';
import type { ExpressTop } from 'app/domain/shipment';
import type { TokenCaptcha } from 'app/domain/verification';

/**
 * `unknown`: the login check hasn't succeeded yet. `binding`: logged in at the server, but the account needs a mobile
 * number first, so the app treats the user as a guest. `member`: logged in.
 */
export type AuthStatus = 'unknown' | 'guest' | 'binding' | 'member';

/** Dispatch `user/setIdentity` to change these fields, so that they always match. */
export interface Identity {
  authStatus: AuthStatus;
  /** Whether the user is logged in: `authStatus` is `member`. */
  isLogin: boolean;
  /** ID of the logged-in user; otherwise empty. */
  userId: Id;
  /**
   * ID of the user whose data is in the state. After the session has expired, the data stays until the user logs in
   * again or closes the login form.
   */
  ownerId: Id;
}

export interface UserState extends Identity, Roles {
  /** ID of the shop that referred the user. */
  shopId: Id;
  userInfo: Partial<UserProfile>;
  loginInfo: Partial<User>;
  unReadMsgNum: number;
  needCaptcha: boolean;
  /** Data about the user's referrer. Undefined until it has loaded. */
  shareInfo?: ShareInfo;

  /** The current captcha image. */
  imgCode: string;
  tokenCaptcha: TokenCaptcha;
  companyInfo: Partial<CompanyInfo>;
  isAvailable: boolean;

  addressList: ReceiverInfo[];
  expressTop: ExpressTop | null;
  hasNeigouQualification: boolean;
  neigouStatus: NeigouStatus;

  fullBusinessInfo: CommissionStatistics;
  ruleDescImgs: RuleImage[];
  o2oStatisticsInfo: CommissionStatistics;
  commissionRuleDescInfo: Partial<Paging<CommissionProduct>>;
}

export const initialUserState: UserState = {
  authStatus: 'unknown',
  isLogin: false,
  userId: '',
  ownerId: '',
  shopId: '',
  userInfo: {},
  loginInfo: {},
  unReadMsgNum: 0,
  needCaptcha: false,
  ...noRoles,
  imgCode: '',
  tokenCaptcha: { captcha_image: '', captcha_token: '' },
  companyInfo: {},
  isAvailable: false,
  addressList: [],
  expressTop: null,
  hasNeigouQualification: false,
  neigouStatus: { quantity: 0, employeeDiscountEnable: true },
  fullBusinessInfo: {},
  ruleDescImgs: [],
  o2oStatisticsInfo: {},
  commissionRuleDescInfo: {},
};
