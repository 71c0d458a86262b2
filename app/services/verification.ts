import { httpClient } from 'app/core/http/httpClient';
import { type Url, url } from 'app/core/http/url';
import {
  type CodePurpose,
  codePurpose,
  type SmsInfo,
  type SmsSendResult,
  type TokenCaptcha,
} from 'app/domain/verification';

/** Captcha image as a Base64 string. */
export const getCaptcha = () =>
  httpClient.get(url`/api/user/captcha-resp-string`).query({ data: Date.now() }).text();

export const companyCaptcha = () => httpClient.get<{ captcha: string }>(url`/api/user/captcha`).body();

export const getTokenCaptcha = () => httpClient.get<TokenCaptcha>(url`/usercenter/api/user/captcha`).body();

const registration = url`/api/quorvel/user/register-by-mobile/send-sms/v2`;
const mobileChange = url`/api/quorvel/user/change-mobile/send-sms/v2`;

const codeCalls: Partial<Record<CodePurpose, Url>> = {
  [codePurpose.passwordReset]: url`/api/quorvel/user/reset-password-by-mobile/send-sms/v2`,
  [codePurpose.registration]: registration,
  [codePurpose.socialRegistration]: registration,
  [codePurpose.mobileBinding]: url`/api/quorvel/user/bind-mobile/send-sms/v2`,
  [codePurpose.quickLogin]: url`/api/quorvel/user/quick-login/send-sms`,
};

export function getMobileCode({ mobile, captcha, relieve }: SmsInfo, purpose: CodePurpose) {
  const call = codeCalls[purpose] ?? mobileChange;
  return httpClient
    .post<SmsSendResult>(call)
    .query({
      relieve: purpose === codePurpose.mobileBinding ? relieve : undefined,
      checkType: call === mobileChange ? 2 : undefined,
      mobile,
      captcha: purpose === codePurpose.quickLogin ? undefined : captcha,
    })
    .body();
}

export const getEmailCode = (smsInfo: { email: string; captcha?: string }) =>
  httpClient
    .post<SmsSendResult>(url`/api/quorvel/user/reset-password-by-email/send-email/v2`)
    .type('form')
    .send(smsInfo)
    .body();

/** Sends a code for registering with a social account. It needs the captcha of `getTokenCaptcha`. */
export const getMobileCodeBind = (smsInfo: SmsInfo) =>
  httpClient
    .post<SmsSendResult | undefined>(url`/usercenter/api/sms-verification-code/send`)
    .send(smsInfo)
    .body();

/** Sends a code to the owner of a partner shop. */
export const getO2OMobileCaptcha = (smsInfo: SmsInfo) =>
  httpClient.post<SmsSendResult>(url`/api/quorvel/user/send-sms`).type('form').send(smsInfo).body();

/** Checks the verification code for a registration. Rejects if it is wrong. */
export const validRegisterSms = (mobile: string, code: string) =>
  httpClient
    .post(url`/api/quorvel/user/register-by-mobile/check-sms`)
    .type('form')
    .send({ mobile, code })
    .succeeded();

/** Checks the verification code for a new password. Rejects if it is wrong. */
export const validForgotSms = (mobile: string, code: string, captcha: string) =>
  httpClient
    .post(url`/api/quorvel/user/reset-password-by-mobile/check-sms`)
    .type('form')
    .send({ mobile, code, captcha })
    .succeeded();
