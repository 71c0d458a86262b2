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
 * Who uses the app. Unknown is nobody's opinion: the server hasn't said it yet, and a member may well be there. Who has
 * to bind a mobile number first counts as nobody until then.
 */
export type AuthStatus = 'unknown' | 'guest' | 'binding' | 'member';

/** Only `user/setIdentity` changes these, all together. */
export interface Identity {
  authStatus: AuthStatus;
  /** A member is here. */
  isLogin: boolean;
  /** The member's id, empty for everybody else. */
  userId: Id;
  /** Whose records are here. When a login runs out they wait for the same person, under the login form. */
  ownerId: Id;
}

export interface UserState extends Identity, Roles {
  /** The shop whose sign the account sees. */
  shopId: Id;
  userInfo: Partial<UserProfile>;
  loginInfo: Partial<User>;
  unReadMsgNum: number;
  needCaptcha: boolean;
  /** Missing until the server has told. */
  shareInfo?: ShareInfo;

  /** The current picture captcha. */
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
