import type { Fen } from 'app/core/format/money';
import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';

interface AccountState {
  isOpenAccountSuccess?: boolean;
  /** 0: the user has no payment password. */
  payStatus?: number;
  bankStatus?: boolean;
}

export const getWalletAccountStatus = () =>
  httpClient.get<AccountState>(url`/api/quorvel/newretail/wallet/accounts/status`).body();

/** Amounts in fen, as numbers or strings. */
interface WalletBalance {
  usableAmount?: number | string;
  unsettledAmount?: number | string;
}

export const getWalletAmount = () =>
  httpClient.get<WalletBalance>(url`/api/quorvel/member/walletAmount`).body();

interface CodedResponse {
  code?: number | string;
  message?: string;
}

/** Checks the payment password. If it is correct, `code` is 200. */
export const checkPaymentPassword = (password: string) =>
  httpClient
    .post<CodedResponse>(url`/api/quorvel/newretail/wallet/accounts/check/pay`)
    .send({ password })
    .body();

/** Pays an amount to the user's bank card. If the server accepts that, `code` is 20 or 200. */
export const withdrawal = (amount: Fen) =>
  httpClient
    .post<CodedResponse | undefined>(url`/api/quorvel/newretail/wallet/accounts/withdrawal`)
    .query({ amount, remark: '' })
    .resultCode();
