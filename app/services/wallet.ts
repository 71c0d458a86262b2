import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';

export interface WalletAccount {
  isOpenAccountSuccess?: boolean;
  /** 0 without a payment password. */
  payStatus?: number;
  bankStatus?: boolean;
}

export const getWalletAccountStatus = () =>
  httpClient.get<WalletAccount>(url`/api/quorvel/newretail/wallet/accounts/status`).body();

/** Numbers, or texts of them. */
export interface WalletBalance {
  usableAmount?: number | string;
  unsettledAmount?: number | string;
}

export const getWalletAmount = () =>
  httpClient.get<WalletBalance>(url`/api/quorvel/member/walletAmount`).body();
