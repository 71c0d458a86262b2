import { httpClient } from 'app/core/http/httpClient';
import { type Url, url } from 'app/core/http/url';
import type { Bill } from 'app/records/bill';
import type {
  CommissionProduct,
  CommissionQuery,
  CommissionStatistics,
  MemberReward,
  MonthlySettlement,
  RuleImage,
  SalesRankEntry,
  ShareOrder,
} from 'app/records/commission';
import type { Paging } from 'app/records/paging';

const asked = <Answer>(address: Url, query: object = {}) => httpClient.get<Answer>(address).query(query);
const pageOf =
  <Row>(address: Url) =>
  (query: CommissionQuery) =>
    asked<Paging<Row>>(address, query).page();

export const getSalesRank = () => asked<SalesRankEntry[]>(url`/api/quorvel/share/orders/rank`).list();
export const getHistoryCommissionInfo = pageOf<MonthlySettlement>(url`/api/quorvel/share/settle/paging`);

const ADDRESS = /^(https?:)?\/\//;

/** The address of the month's receipt; empty when there is none. */
export const getHistoryCommissionReceipt = (query: { settleMonth: string }) =>
  httpClient
    .get(url`/api/quorvel/share/payment/receipt`)
    .set({ 'Content-type': 'text/plain' })
    .query(query)
    .then(({ text }) => {
      if (text && !ADDRESS.test(text)) throw new Error('No address of a receipt came');
      return text;
    });

export const getFullBusinessRuleDescImgs = () =>
  asked<{ values?: RuleImage[] } | undefined>(url`/api/quorvel/share/rule`).body();

/** Promoters have their own list of products, and their own lists of rewards. */
const byRole =
  <Row>(address: Url, retailersAddress: Url) =>
  (query: CommissionQuery, isRetailer: boolean) =>
    asked<Paging<Row>>(isRetailer ? retailersAddress : address, query).page();

export const getCommissionRuleDescInfo = byRole<CommissionProduct>(
  url`/api/quorvel/commission/paging`,
  url`/api/quorvel/commission/push/paging`,
);
export const getSellerShareOrderList = byRole<MemberReward>(
  url`/api/quorvel/share/seller/settles/paging`,
  url`/api/quorvel/retailer/share/seller/settles/paging`,
);
export const getSellerRefundsOrderList = byRole<MemberReward>(
  url`/api/quorvel/share/seller/refunds/paging`,
  url`/api/quorvel/retailer/share/seller/refunds/settles/paging`,
);

export const getShareOrderList = pageOf<ShareOrder>(url`/api/quorvel/share/orders`);
export const getShareRefundsList = pageOf<ShareOrder>(url`/api/quorvel/share/refunds`);

export const getO2OStatisticsInfo = () =>
  asked<CommissionStatistics>(url`/api/quorvel/share/o2o/statistics`).body();
export const getO2OCommissionRule = pageOf<CommissionProduct>(url`/api/quorvel/o2o/commission/paging`);
export const getO2OHistoryCommissionInfo = pageOf<MonthlySettlement>(
  url`/api/quorvel/share/o2o/settle/paging`,
);
export const getO2OShareOrderList = pageOf<ShareOrder>(url`/api/quorvel/share/o2o/orders`);
export const getO2OShareRefundsList = pageOf<ShareOrder>(url`/api/quorvel/share/o2o/refunds`);
export const getO2ORuleDesc = () =>
  asked<{ value?: string } | undefined>(url`/api/quorvel/share/o2o/rule`).body();
export const getSellerOwnBillList = pageOf<Bill>(url`/api/quorvel/settle/flow/paging`);
export const getSellerRebateBillList = pageOf<Bill>(url`/api/quorvel/settle/rebate/flow/paging`);
