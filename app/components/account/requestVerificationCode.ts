import { mobileEmailRule, mobileRule } from 'app/core/regexRules';
import type { Dispatch } from 'app/core/store/action';
import { type CodePurpose, codePurpose, type SmsInfo, type SmsSendResult } from 'app/domain/verification';
import type { SendCodeResult } from 'app/models/user/sendCodeResult';

const { passwordReset, registration, companyRegistration, mobileBinding, quickLogin } = codePurpose;

/** Returns what is missing or wrong in the form, or undefined if a code can be requested. */
export function validateSmsInfo(
  { account, mobile, captcha }: SmsInfo,
  purpose: CodePurpose,
): string | undefined {
  const acceptsEmail = purpose === passwordReset || purpose === companyRegistration;
  const input = purpose === passwordReset ? account : mobile;
  const name = acceptsEmail ? '手机号或邮箱' : '手机号';
  if (!input) return `请输入${name}`;
  if (!(acceptsEmail ? mobileEmailRule : mobileRule).test(input)) return `请输入正确的${name}`;
  if (purpose !== quickLogin && !captcha) return '请输入正确位数的验证码';
  return undefined;
}

/** Requests a verification code by text message or email. */
export async function requestVerificationCode(
  dispatch: Dispatch,
  smsInfo: SmsInfo,
  type: CodePurpose,
): Promise<SendCodeResult> {
  const { account = '', captcha } = smsInfo;
  if (type === codePurpose.cardCodes)
    return dispatch({ type: 'cardpass/extractVerifySendSms', payload: { smsInfo } });
  if (type !== passwordReset) return dispatch({ type: 'user/getMobileCode', payload: { smsInfo, type } });
  if (mobileRule.test(account))
    return dispatch({ type: 'user/getMobileCode', payload: { smsInfo: { mobile: account, captcha }, type } });
  return dispatch({ type: 'user/getEmailCode', payload: { smsInfo: { email: account, captcha } } });
}

const STAFF_RESET = '对不起，曜岑内部员工找回密码请前往曜岑企业信息门户进行密码重置';

/** Returns why the server has sent no code, or undefined if the app has no message for the reason. */
export function getSendFailureReason(response: SmsSendResult, purpose: CodePurpose): string | undefined {
  const { isExist, isAvailable, isLDAP } = response;
  if (purpose === passwordReset && isExist === false) return '帐号未注册';
  if (purpose === passwordReset && isExist && isLDAP) return STAFF_RESET;
  const needsFreeNumber = purpose === registration || purpose === mobileBinding;
  return needsFreeNumber && isExist && isAvailable === false ? '该手机号已经注册' : undefined;
}
