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
  /** Why none was sent. */
  message?: string;
  sendMsg?: boolean;
}

/** Has a code sent to the account's mobile phone. */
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

/** Sets the payment password of whoever has just typed the code from their phone. */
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
