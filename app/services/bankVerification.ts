import type { Fen } from 'app/core/format/money';
import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';

interface AmountCheck {
  /** 30: it was right. */
  status?: number | string;
  message?: string;
  /** How often another amount may be tried. */
  availableVeriCount?: number;
}

interface CodeCheck {
  /** 30: it was right. */
  code?: number | string;
  message?: string;
}

/** The payment platform sends an amount to a company's account, and a code to the owner of a card. */
export const checkAmount = (amount: Fen) =>
  httpClient
    .post<AmountCheck>(url`/api/quorvel/o2o/customer/detail/bind/check-amount`)
    .type('form')
    .send({ amount })
    .body();

export const checkSmsCode = (code: string) =>
  httpClient
    .get<CodeCheck>(url`/api/quorvel/newretail/trade/bank/bind/check-sms`)
    .writes()
    .query({ code })
    .body();

const resendVerification = (bankAccountType: '11' | '12') =>
  httpClient
    .post(url`/api/quorvel/newretail/trade/bank/bindCardResend`)
    .type('form')
    .send({ bankAccountType })
    .succeeded();

export const resendVerificationAmount = () => resendVerification('12');
export const resendSmsCode = () => resendVerification('11');
