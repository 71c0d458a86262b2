import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { CardCode } from 'app/domain/cardCode';

/**
 * Resolves to whether the user must enter a verification code, because this device is new. Card codes (card numbers and
 * passwords) can't be loaded before that.
 */
export const extractVerifyDevice = (deviceCode: string) =>
  httpClient.post(url`/api/quorvel/order/extract/verify`).query({ deviceCode }).succeeded();

export const extractVerifyCode = (skuOrderId: Id, deviceCode: string) =>
  httpClient
    .post<CardCode[]>(url`/api/quorvel/order/extract/${skuOrderId}`)
    .type('form')
    .send({ deviceCode })
    .list();

export const extractVerifyCaptcha = () =>
  httpClient
    .get<{ captcha?: string }>(url`/api/quorvel/order/extract/captcha`)
    .query({ _: Date.now() })
    .body();

/** Sends a verification code to the account's mobile number. Any 2xx status means success, even with an empty body. */
export async function extractVerifySendSms(captcha?: string): Promise<void> {
  await httpClient.post(url`/api/quorvel/order/extract/send-sms`).type('form').send({ captcha });
}

/** Verifies this device. Rejects if the code is wrong. */
export const extractVerifySms = async (code: string, deviceCode: string) =>
  httpClient.post(url`/api/quorvel/order/extract/verify-sms`).type('form').send({ code, deviceCode });
