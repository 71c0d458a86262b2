import { type Rules, required } from 'app/components/form/rules';
import { mobileEmailRule, mobileRule } from 'app/core/regexRules';
import { type CodePurpose, codePurpose, type SmsInfo, type TokenCaptcha } from 'app/domain/verification';

export interface AccountValues {
  account: string;
  captcha: string;
  code: string;
}

/** What a `TwoStepAccountForm` is for: registering an account of some kind, or resetting its password. */
export interface AccountMode {
  title: string;
  isReset: boolean;
  isCompany: boolean;
  /** The new account is linked to the social account that the user has logged in with. */
  isBinding: boolean;
  /** A former employee resets the password. Their account is identified by its mobile number. */
  isResigned: boolean;
}

export const getCaptchaKind = ({ isBinding, isCompany }: AccountMode) =>
  isBinding ? 'token' : isCompany ? 'company' : 'account';

export function getAccountField({ isCompany, isReset, isResigned }: AccountMode) {
  const takesMail = isCompany || isReset;
  const rules: Rules<AccountValues> = [
    required(isCompany ? '请输入手机号／邮箱账户' : '请输入手机号'),
    {
      pattern: takesMail ? mobileEmailRule : mobileRule,
      message: isCompany ? '请输入正确的手机号或邮箱' : '请输入正确的手机号',
    },
  ];
  // Without `autoComplete`, password managers would save the captcha as the user name.
  return { text: takesMail && !isResigned ? '账号' : '手机号', autoComplete: 'username', rules } as const;
}

export function getCodePurpose({ isReset, isCompany, isBinding }: AccountMode): CodePurpose {
  if (isReset) return codePurpose.passwordReset;
  if (isCompany) return codePurpose.companyRegistration;
  return isBinding ? codePurpose.socialRegistration : codePurpose.registration;
}

export function getSmsInfo(
  mode: AccountMode,
  { account, captcha }: Partial<AccountValues>,
  { captcha_token }: TokenCaptcha,
): SmsInfo {
  if (mode.isReset) return { captcha, account };
  const info: SmsInfo = { captcha, mobile: account };
  if (getCodePurpose(mode) !== codePurpose.socialRegistration) return info;
  return {
    ...info,
    captcha_answer: captcha,
    captcha_token,
    scenario: 'registration',
    client_id: 'quorvel',
    phone_number: account,
  };
}
