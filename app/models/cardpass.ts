import { deviceId } from 'app/core/device/deviceId';
import { recoverFromServer } from 'app/core/http/unknownOutcome';
import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import type { CardCode } from 'app/domain/cardCode';
import type { SmsInfo } from 'app/domain/verification';
import * as service from 'app/services/cardCodes';
import { type SendCodeResult, toSendCodeResult } from './user/sendCodeResult';

/**
 * Card codes (card numbers and passwords) are sensitive, so they are returned to the screen and never stored in the
 * state.
 */
export type CardpassState = Record<never, never>;

export interface Extraction {
  /** Whether the user must enter a verification code first, because this device is new. */
  needVerifyed: boolean;
  passResult: CardCode[];
}

export interface CardpassActions {
  /** Loads the card codes of an order line, if this device is verified. */
  'cardpass/extractVerifyDevice': Action<{ payload: { skuOrderId: Id } }, Extraction>;
  'cardpass/getCaptcha': Action;
  /** Sends a verification code to the account's mobile number. */
  'cardpass/extractVerifySendSms': Action<{ payload: { smsInfo: SmsInfo } }, SendCodeResult>;
  /** Verifies this device. Rejects if the code is wrong. */
  'cardpass/extractVerifySms': Action<{ payload: { code: string } }>;
}

export const cardpass = createModel({
  namespace: 'cardpass',
  state: {},
  effects: {
    *extractVerifyDevice({ payload: { skuOrderId } }) {
      const device = yield* call(deviceId);
      const needVerifyed = yield* call(service.extractVerifyDevice, device);
      if (needVerifyed) return { needVerifyed, passResult: [] };
      return { needVerifyed, passResult: yield* call(service.extractVerifyCode, skuOrderId, device) };
    },
    *getCaptcha() {
      const { captcha: imgCode = '' } = yield* call(service.extractVerifyCaptcha);
      yield* put({ type: 'user/success', payload: { imgCode } });
    },
    *extractVerifySendSms({ payload: { smsInfo } }) {
      const sending = yield* call(() => toSendCodeResult(service.extractVerifySendSms(smsInfo.captcha)));
      if (sending.error) yield* put({ type: 'cardpass/getCaptcha' });
      return sending;
    },
    *extractVerifySms({ payload: { code } }) {
      const device = yield* call(deviceId);
      yield* call(
        recoverFromServer,
        () => service.extractVerifySms(code, device),
        async () => !(await service.extractVerifyDevice(device)),
      );
    },
  },
});
