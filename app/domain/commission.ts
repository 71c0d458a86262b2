import type { Fen } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import type { SkuOrder } from './order';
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

/** What was bought of an item in such an order. */
export interface ShareSkuOrder
  extends Pick<SkuOrder, 'itemId' | 'itemName' | 'skuImage' | 'quantity' | 'fee'>,
    Partial<Pick<SkuOrder, 'status' | 'commissionRate' | 'commissionStatus' | 'extra'>> {
  skuOrderId: Id;
}

/** An order or refund that earns a commission, with the share of each party. */
export interface ShareOrder {
  id: Id;
  orderId: Id;
  buyerId?: Id;
  buyerName?: string;
  refererId?: Id;
  refererName?: string;
  /** 9: the referrer is a promoter. */
  refererType?: number;
  type?: number;
  /** Who brought the buyer; see `OriginTag`. */
  origin?: number | string;
  /** The client it was placed with. */
  channel?: number;
  orderAt?: number;
  orderCreatedAt?: number;
  refundAt?: number;
  refundFee?: Fen;
  status?: number;
  fee?: Fen;
  /** Of an order. */
  skuOrders?: ShareSkuOrder[];
  /** Of a refund. */
  shareSkuOrder?: ShareSkuOrder | ShareSkuOrder[];
  /** What it earns who asked. */
  commission?: Fen;
  commissionStatus?: number;
  shopCommission?: Fen;
  shopCommissionStatus?: number;
  retailerCommission?: Fen;
  retailerCommissionStatus?: number;
  refererCommission?: Fen;
  refererCommissionStatus?: number;
  /** The one who asked is the promoter. */
  userIsRetailer?: boolean;
}

/** What a new member brings whoever invited them. */
export interface MemberReward {
  userId: Id;
  userName: string;
  /** Of the first purchase that was large enough. */
  orderId?: Id;
  /** The request that takes it back. */
  afterSaleId?: Id;
  commission?: Fen;
  commissionStatus?: number;
  status?: number;
  refundStatus?: number;
  registedAt?: number;
}

export interface RuleImage {
  /** A picture address without its scheme. */
  value: string;
}

/** Screens narrow their lists by whatever they were opened with. */
export interface CommissionQuery extends PageQuery {
  [filter: string]: unknown;
}
