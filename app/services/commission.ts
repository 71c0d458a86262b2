import { httpClient } from 'app/core/http/httpClient';
import { type Url, url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { PageQuery, Paging } from './paging';

/** Amounts are fen, rates hundredths of a percent, months "YYYY-MM". */
export interface CommissionStatistics {
  lastCumulateAll?: number;
  totalCommission?: number;
  lastMonthCommission?: number;
  commission?: number;
  waitCommission?: number;
  lastMonthCumulateFee?: number;
  monthCumulateFee?: number;
  monthRank?: number;
  /** Rewards for members. */
  lastMonthRecommendCommission?: number;
  recommendCommission?: number;
  waitRecommendCommission?: number;
  /** What promoters brought in. */
  retailerLastMonthCommission?: number;
  retailerCommission?: number;
  retailerWaitCommission?: number;
  retailerFee?: number;
  /** A partner shop's year. */
  cumulateCommission?: number;
  cumulateFee?: number;
}

/** One settled month. */
export interface MonthlySettlement {
  settleMonth?: string;
  cumulateFee: number;
  monthCumulateFeeWithoutVip?: number;
  commission: number;
  recommendCommission?: number;
  adjustAmount: number;
  beforeTaxAmount: number;
  taxAmount: number;
  finalCommission: number;
}

/** A product with what it earns. */
export interface CommissionProduct {
  itemId: Id;
  name: string;
  mainImage: string;
  price: number;
  commission?: number;
  commissionRate: number;
  defaultCommissionRate?: number;
  secondCommissionRate?: number;
  isSign?: boolean;
}

export interface SalesRankEntry {
  referer: string;
  fee: number;
  commission: number;
}

interface ShareSkuOrder {
  skuOrderId: Id;
  itemId: Id;
  itemName: string;
  skuImage: string;
  quantity: number;
  fee: number;
}

/** An order or refund that earns a commission, with the share of each party. */
export interface ShareOrder {
  id: Id;
  orderId: Id;
  buyerId?: Id;
  buyerName?: string;
  refererId?: Id;
  refererName?: string;
  /** 9: the commission is the referrer's, otherwise the shop's. */
  refererType?: number;
  type?: number;
  origin?: string;
  orderAt?: number;
  orderCreatedAt?: number;
  refundAt?: number;
  refundFee?: number;
  status?: number;
  skuOrders?: ShareSkuOrder[];
  shareSkuOrder?: ShareSkuOrder;
  shopCommission?: number;
  shopCommissionStatus?: number;
  retailerCommission?: number;
  retailerCommissionStatus?: number;
  refererCommission?: number;
  refererCommissionStatus?: number;
}

export interface MemberReward {
  userId: Id;
  userName: string;
  orderId: Id;
  afterSaleId?: Id;
  commission: number;
  commissionStatus: number;
  status?: number;
  refundStatus?: number;
  registedAt?: number;
}

export interface RuleImage {
  /** A picture address without its scheme. */
  value: string;
}

export interface CommissionQuery extends PageQuery {
  settleMonth?: string;
  shopId?: Id;
  [filter: string]: Id | boolean | undefined;
}

const asked = <Answer>(address: Url, query: object = {}) => httpClient.get<Answer>(address).query(query);
const pageOf =
  <Row>(address: Url) =>
  (query: CommissionQuery) =>
    asked<Paging<Row>>(address, query).body();

export const getFullBusinessInfo = () =>
  asked<CommissionStatistics>(url`/api/quorvel/share/orders/statistics`).body();
export const getSalesRank = () => asked<SalesRankEntry[]>(url`/api/quorvel/share/orders/rank`).list();
export const getHistoryCommissionInfo = pageOf<MonthlySettlement>(url`/api/quorvel/share/settle/paging`);

/** The address of the month's receipt; empty when there is none. */
export const getHistoryCommissionReceipt = (query: { settleMonth: string }) =>
  httpClient
    .get(url`/api/quorvel/share/payment/receipt`)
    .set({ 'Content-type': 'text/plain' })
    .query(query)
    .then(({ text }) => text);

export const getFullBusinessRuleDescImgs = () =>
  asked<{ values?: RuleImage[] } | undefined>(url`/api/quorvel/share/rule`).body();

/** Promoters have their own list of products, and their own lists of rewards. */
const byRole =
  <Row>(address: Url, retailersAddress: Url) =>
  (query: CommissionQuery, isRetailer: boolean) =>
    asked<Paging<Row>>(isRetailer ? retailersAddress : address, query).body();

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
export const getO2ORuleDesc = () => asked<unknown>(url`/api/quorvel/share/o2o/rule`).body();

/** A row of a bill; the wallet's screens say what they read of it. */
export type Bill = Record<string, unknown>;
export const getSellerOwnBillList = pageOf<Bill>(url`/api/quorvel/settle/flow/paging`);
export const getSellerRebateBillList = pageOf<Bill>(url`/api/quorvel/settle/rebate/flow/paging`);
