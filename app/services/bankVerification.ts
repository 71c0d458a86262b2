import type { Fen } from 'app/core/format/money';
import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';

interface AmountCheck {
  /** 30: the amount was correct. */
  status?: number | string;
  message?: string;
  /** Number of attempts left. */
  availableVeriCount?: number;
}

interface CodeCheck {
  /** 30: the code was correct. */
  code?: number | string;
  message?: string;
}

/**
 * Checks the amount that the user has entered to verify a company account. The payment platform has transferred this
 * amount to the account. Personal cards are verified with `checkSmsCode` instead.
 */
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
