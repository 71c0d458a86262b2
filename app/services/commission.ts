import { httpClient } from 'app/core/http/httpClient';
import { type Url, url } from 'app/core/http/url';
import type { Bill } from 'app/domain/bill';
import type {
  CommissionProduct,
  CommissionQuery,
  CommissionStatistics,
  MemberReward,
  MonthlySettlement,
  RuleImage,
  SalesRankEntry,
  ShareOrder,
} from 'app/domain/commission';
import type { Paging } from 'app/domain/paging';

const createRequest = <Data>(path: Url, query: object = {}) => httpClient.get<Data>(path).query(query);
const createPageRequest =
  <Row>(path: Url) =>
  (query: CommissionQuery) =>
    createRequest<Paging<Row>>(path, query).page();

export const getSalesRank = () => createRequest<SalesRankEntry[]>(url`/api/quorvel/share/orders/rank`).list();
export const getHistoryCommissionInfo = createPageRequest<MonthlySettlement>(
  url`/api/quorvel/share/settle/paging`,
);

const ABSOLUTE_URL = /^(https?:)?\/\//;

/** Resolves to the image URL of the receipt for a month, or to an empty string if there is none. */
export const getHistoryCommissionReceipt = (query: { settleMonth: string }) =>
  httpClient
    .get(url`/api/quorvel/share/payment/receipt`)
    .set({ 'Content-type': 'text/plain' })
    .query(query)
    .then(({ text }) => {
      if (text && !ABSOLUTE_URL.test(text)) throw new Error('The response is not the URL of a receipt');
      return text;
    });

export const getFullBusinessRuleDescImgs = () =>
  createRequest<{ values?: RuleImage[] } | undefined>(url`/api/quorvel/share/rule`).body();

/** Promoters have separate endpoints for products and rewards. */
const createPageRequestByRole =
  <Row>(path: Url, retailerPath: Url) =>
  (query: CommissionQuery, isRetailer: boolean) =>
    createRequest<Paging<Row>>(isRetailer ? retailerPath : path, query).page();

export const getCommissionRuleDescInfo = createPageRequestByRole<CommissionProduct>(
  url`/api/quorvel/commission/paging`,
  url`/api/quorvel/commission/push/paging`,
);
export const getSellerShareOrderList = createPageRequestByRole<MemberReward>(
  url`/api/quorvel/share/seller/settles/paging`,
  url`/api/quorvel/retailer/share/seller/settles/paging`,
);
export const getSellerRefundsOrderList = createPageRequestByRole<MemberReward>(
  url`/api/quorvel/share/seller/refunds/paging`,
  url`/api/quorvel/retailer/share/seller/refunds/settles/paging`,
);

export const getShareOrderList = createPageRequest<ShareOrder>(url`/api/quorvel/share/orders`);
export const getShareRefundsList = createPageRequest<ShareOrder>(url`/api/quorvel/share/refunds`);

export const getO2OStatisticsInfo = () =>
  createRequest<CommissionStatistics>(url`/api/quorvel/share/o2o/statistics`).body();
export const getO2OCommissionRule = createPageRequest<CommissionProduct>(
  url`/api/quorvel/o2o/commission/paging`,
);
export const getO2OHistoryCommissionInfo = createPageRequest<MonthlySettlement>(
  url`/api/quorvel/share/o2o/settle/paging`,
);
export const getO2OShareOrderList = createPageRequest<ShareOrder>(url`/api/quorvel/share/o2o/orders`);
export const getO2OShareRefundsList = createPageRequest<ShareOrder>(url`/api/quorvel/share/o2o/refunds`);
export const getO2ORuleDesc = () =>
  createRequest<{ value?: string } | undefined>(url`/api/quorvel/share/o2o/rule`).body();
export const getSellerOwnBillList = createPageRequest<Bill>(url`/api/quorvel/settle/flow/paging`);
export const getSellerRebateBillList = createPageRequest<Bill>(url`/api/quorvel/settle/rebate/flow/paging`);
