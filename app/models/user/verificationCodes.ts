import { Toast } from 'app/components/overlay/Toast';
import { getErrorMessage } from 'app/core/http/getErrorMessage';
import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import type { EffectsOf, SagaGenerator } from 'app/core/store/model';
import { getAccountNameType } from 'app/domain/registration';
import { type CodePurpose, codePurpose, isCodeSent, type SmsInfo } from 'app/domain/verification';
import { companySmsSend } from 'app/services/registration';
import {
  companyCaptcha,
  getCaptcha,
  getEmailCode,
  getMobileCode,
  getMobileCodeBind,
  getO2OMobileCaptcha,
  getTokenCaptcha,
} from 'app/services/verification';
import { type SendCodeResult, toSendCodeResult } from './sendCodeResult';

export interface VerificationCodeActions {
  /** Resolves to the captcha image. */
  'user/getCaptcha': Action<Record<never, never>, string>;
  'user/getTokenCaptcha': Action;
  'user/companyCaptcha': Action;
  'user/getMobileCode': Action<{ payload: { smsInfo: SmsInfo; type: CodePurpose } }, SendCodeResult>;
  'user/getEmailCode': Action<{ payload: { smsInfo: { email: string; captcha?: string } } }, SendCodeResult>;
  /**
   * Sends a verification code to a company account, and shows the result as a toast. Resolves to whether it was sent.
   */
  'user/companyMobileAvailable': Action<{ payload: { smsInfo: SmsInfo } }, boolean>;
}

function sendMobileCode(smsInfo: SmsInfo, purpose: CodePurpose) {
  if (purpose === codePurpose.socialRegistration) return getMobileCodeBind(smsInfo);
  if (purpose === codePurpose.merchantCheck) return getO2OMobileCaptcha(smsInfo);
  return getMobileCode(smsInfo, purpose);
}

/** Loads a new captcha, because each one can be used only once. */
function* reloadCaptcha(purpose?: CodePurpose): SagaGenerator {
  const isToken = purpose === codePurpose.socialRegistration;
  yield* put(isToken ? { type: 'user/getTokenCaptcha' } : { type: 'user/getCaptcha' });
}

export const verificationCodeEffects: EffectsOf<VerificationCodeActions> = {
  *getCaptcha() {
    const imgCode = yield* call(getCaptcha);
    yield* put({ type: 'user/success', payload: { imgCode } });
    return imgCode;
  },

  *getTokenCaptcha() {
    const tokenCaptcha = yield* call(getTokenCaptcha);
    yield* put({ type: 'user/success', payload: { tokenCaptcha } });
  },

  *companyCaptcha() {
    try {
      const { captcha } = yield* call(companyCaptcha);
      yield* put({ type: 'user/success', payload: { imgCode: captcha } });
    } catch (failure) {
      console.error(getErrorMessage(failure));
    }
  },

  *getMobileCode({ payload: { smsInfo, type } }) {
    const result = yield* call(() => toSendCodeResult(sendMobileCode(smsInfo, type)));
    if (result.error || !isCodeSent(result.response)) yield* reloadCaptcha(type);
    return result;
  },

  *getEmailCode({ payload: { smsInfo } }) {
    const result = yield* call(() => toSendCodeResult(getEmailCode(smsInfo)));
    yield* reloadCaptcha();
    return result;
  },

  *companyMobileAvailable({ payload: { smsInfo } }) {
    const { mobile: account = '', captcha } = smsInfo;
    const type = getAccountNameType(account);
    try {
      yield* call(companySmsSend, { account, type, captcha });
    } catch (failure) {
      Toast.info(getErrorMessage(failure));
      yield* reloadCaptcha();
      return false;
    }
    Toast.info('验证码获取成功');
    if (type === 2) {
      yield* put({ type: 'user/success', payload: { isAvailable: true } });
      yield* put({ type: 'user/companyRelation', payload: { account } });
    }
    return true;
  },
};
