import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { RealNameForm, WalletAccount } from 'app/domain/wallet';

export const getRealNameAuthState = () =>
  httpClient
    .get<Partial<WalletAccount> | undefined>(url`/api/quorvel/newretail/wallet/accounts/select`)
    .body();

export const submitRealNameAuthInfo = (form: RealNameForm) =>
  httpClient.post(url`/api/quorvel/newretail/wallet/accounts/create`).send(form).succeeded();

interface SendCodeResponse {
  /** The reason if no code was sent. */
  message?: string;
  sendMsg?: boolean;
}

/** Sends a verification code to the account's mobile number. */
export const sendSMSCaptcha = (captcha: string) =>
  httpClient
    .post<SendCodeResponse>(url`/api/quorvel/newretail/wallet/accounts/bind/send-sms`)
    .query({ captcha })
    .body();

export const checkSMSCaptcha = (code: string) =>
  httpClient
    .get(url`/api/quorvel/newretail/wallet/accounts/bind/check-sms`)
    .writes()
    .query({ code })
    .succeeded();

/** Sets a payment password. The user must have confirmed a verification code first (`checkSMSCaptcha`). */
export const setNewPayPassword = (payPassword: string) =>
  httpClient
    .get(url`/api/quorvel/newretail/wallet/accounts/create/pay`)
    .writes()
    .query({ payPassword })
    .succeeded();

export const resetPayPassword = (payPassword: string, password: string) =>
  httpClient
    .get(url`/api/quorvel/newretail/wallet/accounts/update/pay`)
    .writes()
    .query({ payPassword, password })
    .succeeded();
