import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import { createModel, notBuilt } from 'app/core/store/model';
import type { SmsInfo } from 'app/records/verification';
import { extractVerifySendSms } from 'app/services/verification';
import { answerOf, type CodeAnswer } from './user/codeAnswer';

export type CardpassState = Record<never, never>;

export interface CardpassActions {
  'cardpass/resetModelState': Action;
  'cardpass/extractVerifyDevice': Action<{ payload: object }>;
  /** Has a code sent to the account's own number. */
  'cardpass/extractVerifySendSms': Action<{ payload: { smsInfo: SmsInfo } }, CodeAnswer>;
}

export const cardpass = createModel({
  namespace: 'cardpass',
  state: {},
  effects: {
    resetModelState: notBuilt,
    extractVerifyDevice: notBuilt,
    *extractVerifySendSms({ payload: { smsInfo } }) {
      const sending = yield* call(() => answerOf(extractVerifySendSms(smsInfo.captcha)));
      if (sending.refusal) yield* put({ type: 'user/getCaptcha' });
      return sending;
    },
  },
});
