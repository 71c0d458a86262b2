import type { Fen } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import type { SkuOrder } from './order';
import type { PageQuery } from './paging';

/** Sales and commission of an employee or a promoter, in fen. Each endpoint sends only some of the fields. */
export interface CommissionStatistics {
  /** Total commission of last month. */
  lastCumulateAll?: number;
  /** Estimated total commission of this month. */
  totalCommission?: number;
  /** The same as `lastCumulateAll` and `totalCommission`, which another endpoint sends under these names. */
  lastMonthTotalFee?: number;
  thisMonthTotalFee?: number;
  lastMonthCommission?: number;
  commission?: number;
  waitCommission?: number;
  lastMonthCumulateFee?: number;
  monthCumulateFee?: number;
  monthRank?: number;
  /** Member rewards: last month, this month, and not settled yet. */
  lastMonthRecommendCommission?: number;
  recommendCommission?: number;
  waitRecommendCommission?: number;
  /** Commission contributed by promoters: last month, this month, and not settled yet. */
  retailerLastMonthCommission?: number;
  retailerCommission?: number;
  retailerWaitCommission?: number;
  retailerFee?: number;
  /** Payout after tax. Only for a settled month. */
  finalCommission?: number;
  /** Payout before tax. Only for a settled month. */
  beforeTaxAmount?: number;
  /** Only for a settled month. */
  taxAmount?: number;
  /** Other rewards that are paid for this month. Only for a settled month. */
  adjustAmount?: number;
  /** Commission of a partner shop in this year. */
  cumulateCommission?: number;
  /** Sales of a partner shop in this year. */
  cumulateFee?: number;
}

/** Settlement of one month. Amounts are in fen. */
export interface MonthlySettlement {
  /** In the form "YYYY-MM". */
  settleMonth?: string;
  cumulateFee: number;
  monthCumulateFeeWithoutVip?: number;
  commission: number;
  recommendCommission?: number;
  /** Other rewards that are paid for this month. */
  adjustAmount: number;
  beforeTaxAmount: number;
  taxAmount: number;
  finalCommission: number;
}

/** An item with its commission. Rates are in hundredths of a percent. */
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

/** An order line of a `ShareOrder`. */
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
  /** Source of the order, such as a promoter; shown by `OriginTag`. */
  origin?: number | string;
  /** The client that the order was placed with, see `channelNames`. */
  channel?: number;
  orderAt?: number;
  orderCreatedAt?: number;
  refundAt?: number;
  refundFee?: Fen;
  status?: number;
  fee?: Fen;
  /** Lines of an order; refunds use `shareSkuOrder`. */
  skuOrders?: ShareSkuOrder[];
  /** The refunded lines. The server sends a single line without an array. */
  shareSkuOrder?: ShareSkuOrder | ShareSkuOrder[];
  /** Commission of the current user. */
  commission?: Fen;
  commissionStatus?: number;
  shopCommission?: Fen;
  shopCommissionStatus?: number;
  retailerCommission?: Fen;
  retailerCommissionStatus?: number;
  refererCommission?: Fen;
  refererCommissionStatus?: number;
  /** The current user is the promoter. */
  userIsRetailer?: boolean;
}

/** Reward for inviting a new member. */
export interface MemberReward {
  userId: Id;
  userName: string;
  /** The member's first order that was large enough to earn the reward. */
  orderId?: Id;
  /** The refund request that cancels the reward. */
  afterSaleId?: Id;
  commission?: Fen;
  commissionStatus?: number;
  status?: number;
  refundStatus?: number;
  registedAt?: number;
}

export interface RuleImage {
  /** Image URL without its scheme. */
  value: string;
}

/** Query for a page of commissions. Further fields are filters from the route params of the screen. */
export interface CommissionQuery extends PageQuery {
  [filter: string]: unknown;
}
