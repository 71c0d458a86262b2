import type { Id } from 'app/core/id';
import type { PageQuery } from './paging';

/** Amounts are fen, rates hundredths of a percent, months "YYYY-MM". */
export interface CommissionStatistics {
  lastCumulateAll?: number;
  totalCommission?: number;
  /** The same two under their other names. */
  lastMonthTotalFee?: number;
  thisMonthTotalFee?: number;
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
  /** Of one settled month. */
  finalCommission?: number;
  beforeTaxAmount?: number;
  taxAmount?: number;
  adjustAmount?: number;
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
