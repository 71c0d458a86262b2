import { Toast } from 'app/components/overlay/Toast';
import { formatPrice } from 'app/core/format/money';
import { getErrorMessage } from 'app/core/http/getErrorMessage';
import { fetchLoginStatus } from 'app/core/http/loginStatus';
import { isOutcomeUnknown, recoverFromServer } from 'app/core/http/unknownOutcome';
import type { Action } from 'app/core/store/action';
import { call, put, select } from 'app/core/store/effects';
import type { EffectsOf } from 'app/core/store/model';
import { getCouponsValue } from 'app/domain/coupon/getCouponsValue';
import {
  type AccountNameType,
  type BindRegistration,
  type CompanyInfo,
  type CompanyRegistration,
  getAccountNameType,
  type MobileForm,
  type PasswordReset,
  type PersonalRegistration,
} from 'app/domain/registration';
import {
  companyRelation,
  companySmsSubmit,
  forgotPwd,
  oldBindPhone,
  postMobileCode,
  register,
  registerSendCoupons,
  registerWithBind,
} from 'app/services/registration';
import { changePassword, getUserLevel } from 'app/services/user';
import { switchToUnknownAccount } from './accountChange';
import { tryFinishLogin } from './login';
import { storeProfile } from './settings';

type Registration =
  | { registerInfo: PersonalRegistration; isCompany?: false }
  | { registerInfo: CompanyRegistration; isCompany: true };

export interface RegistrationActions {
  /** For companies, resolves to the URL of a page to open after the registration. */
  'user/register': Action<{ payload: Registration }, { activityUrl?: string } | undefined>;
  /** Registers a user who has logged in through a social app, and links both accounts. */
  'user/registerWithBind': Action<{ payload: { form: BindRegistration } }>;
  /** Sets a new password for a user who has forgotten the old one. */
  'user/forgotPwd': Action<{ payload: { pwdInfo: PasswordReset } }>;
  /** Resolves to whether the password was changed. Shows the result as a toast. */
  'user/changePassword': Action<
    { payload: { pwdInfo: { oldPassword: string; newPassword: string } } },
    boolean
  >;
  /** Adds a mobile number to an account that has none. */
  'user/oldBindPhone': Action<{ payload: { form: MobileForm } }>;
  /** Resolves to whether the number was changed. If not, shows the reason as a toast. */
  'user/postMobileCode': Action<{ payload: { bindInfo: MobileForm } }, boolean>;
  /** Loads the name of the company that an account belongs to, and stores it in the state. */
  'user/companyRelation': Action<{ payload: { account: string } }>;
  'user/getCompanyName': Action<
    { payload: { account: string; type: AccountNameType } },
    Partial<CompanyInfo>
  >;
}

const hasMobile =
  ({ mobile }: MobileForm) =>
  async () =>
    (await getUserLevel()).mobile === mobile;

const WELCOME_SECONDS = 3;

async function showWelcome() {
  Toast.info(`恭喜您注册成功！${await getGiftText()}`, WELCOME_SECONDS);
}

async function getGiftText(): Promise<string> {
  const coupons = (await registerSendCoupons().catch(() => [])) || [];
  if (coupons.length === 0) return '';
  return `您的${formatPrice(getCouponsValue(coupons))}元新人大礼包已放入您的账户中，可至‘个人中心-我的优惠券’查看，祝您购物愉快`;
}

export const registrationEffects: EffectsOf<RegistrationActions> = {
  *register({ payload }) {
    const response = payload.isCompany
      ? yield* call(companySmsSubmit, payload.registerInfo)
      : yield* call(() => register(payload.registerInfo).then(() => undefined));
    // The user is logged in now. Ask the server for their ID; if this fails, the registration was successful anyway.
    yield* switchToUnknownAccount();
    yield* call(() => fetchLoginStatus().catch(() => {}));
    void showWelcome();
    return response;
  },

  *registerWithBind({ payload: { form } }) {
    const data = yield* call(registerWithBind, form);
    yield* tryFinishLogin(data);
  },

  forgotPwd: ({ payload: { pwdInfo } }) => call(forgotPwd, pwdInfo),

  *changePassword({ payload: { pwdInfo } }) {
    try {
      const isChanged = yield* call(changePassword, pwdInfo);
      if (isChanged) Toast.info('修改密码成功');
      return isChanged;
    } catch (failure) {
      if (isOutcomeUnknown(failure)) throw failure;
      Toast.info(getErrorMessage(failure));
      return false;
    }
  },

  *oldBindPhone({ payload: { form } }) {
    yield* call(recoverFromServer, () => oldBindPhone(form), hasMobile(form));
  },

  *postMobileCode({ payload: { bindInfo } }) {
    try {
      yield* call(recoverFromServer, () => postMobileCode(bindInfo), hasMobile(bindInfo));
      // Update the stored profile, because the next change sends the whole profile, including this number.
      const { userInfo } = yield* select(({ user }) => user);
      yield* storeProfile({ ...userInfo, mobile: bindInfo.mobile });
      return true;
    } catch (failure) {
      Toast.info(getErrorMessage(failure), 1);
      return false;
    }
  },

  *companyRelation({ payload: { account } }) {
    const company = yield* call(companyRelation, { account, type: getAccountNameType(account) });
    yield* put({ type: 'user/success', payload: { companyInfo: { ...company, account } } });
  },

  *getCompanyName({ payload }) {
    try {
      return (yield* call(companyRelation, payload)) ?? {};
    } catch (failure) {
      Toast.info(getErrorMessage(failure));
      return {};
    }
  },
};
