/*
 * Loads bills page by page from three endpoints that share one row type. The caller's query is
 * passed on unchanged, so page and filters are up to the caller.
 */
import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Bill, BillQuery, WalletLogQuery } from 'app/domain/bill';
import type { Paging } from 'app/domain/paging';

export const getBills = (query: BillQuery) =>
  httpClient.get<Paging<Bill>>(url`/api/quorvel/o2o/settle/new/paging`).query(query).page();

/** Commission that a partner shop pays to its promoters. */
export const getPayCommissionBills = (query: BillQuery) =>
  httpClient.get<Paging<Bill>>(url`/api/quorvel/o2o/settle/new/payCommision/paging`).query(query).page();

/**
 * Reads the wallet's log, hence the different query type, though the rows are typed as bills too.
 */
export const getWithdrawBills = (query: WalletLogQuery) =>
  httpClient.get<Paging<Bill>>(url`/api/quorvel/Wallet/Log/paging`).query(query).page();
