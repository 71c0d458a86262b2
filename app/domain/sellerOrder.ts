import type { Fen } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import type { AfterSale, AfterSaleRecord, AfterSaleRow } from './afterSale';
import type { OrderPayment, ShopOrder, ShopOrderDetail, SkuOrder, SkuOrderAndOperations } from './order';

/** Commission for an order line. Depending on its type, the shop earns or pays it. */
export interface LineCommission {
  commission: Fen;
  /** 0: earned by the shop, 1 to 3: paid by the shop for goods that it delivers itself */
  commissionType: number;
  /** See `settlementStates`. */
  commissionStatus?: number;
}

/** An internal remark of the shop's staff on an order. */
export interface OrderRemark {
  createdByName: string;
  createdAt: number;
  remark: string;
}

interface SellerSkuOrder extends SkuOrder {
  /** Payment to the shop for its own goods. */
  paymentFee?: Fen;
  /** See `settlementStates`. */
  paymentStatus?: number;
}

export interface SellerLine extends SkuOrderAndOperations {
  skuOrder: SellerSkuOrder;
  quorvelSkuCommissionInfo?: LineCommission[];
}

interface SellerShopOrder extends ShopOrder {
  buyerName: string;
  /** The client that the order was placed with, see `channelNames`. */
  channel: number;
  /** 1: a promoter referred the buyer, 2: the buyer came from public pages, 3: both */
  origin?: number;
  /** 9: the referrer is a promoter. */
  refererType?: number;
  /** This order's share of the platform-wide discount. Some endpoints send it in `SellerOrder` instead. */
  dispatchedGlobalDiscount?: Fen | null;
}

/** An order as the seller sees it. */
export interface SellerOrder extends ShopOrderDetail {
  shopOrder: SellerShopOrder;
  quorvelSkuOrderAndOperationReforms: { skuOrderAndOperations: SellerLine[]; shipment?: { id: number } }[];
  payment?: SellerPayment;
  payments?: SellerPayment[];
  orderRemarks?: OrderRemark[];
}

interface SellerPayment extends OrderPayment {
  paySerialNo?: string;
}

interface SellerAfterSale extends AfterSale {
  buyerName: string;
  paymentFee?: Fen;
  refererType?: number;
}

/** A refund request as the seller sees it. */
export interface SellerRefundRow extends AfterSaleRow {
  afterSale: SellerAfterSale;
  skuOrders: (SellerSkuOrder & { quorvelSkuRefundCommissionInfo?: LineCommission[] })[];
}

export interface SellerRefund extends AfterSaleRecord {
  /** Commission that the shop loses because of the request. */
  refundRebateInfo?: {
    refundRebate: Fen;
    /** 1: pending, 2: due, 3: deducted, 4: there was no commission */
    refundRebateSettleStatus: number;
  };
}

/** The shop's reward for a new member's first order, or its deduction after a refund. */
export interface SettleMemberReward {
  userName: string;
  reward: Fen;
  /** 1: pending, 2: due, 3: paid */
  settleStatus: number;
  /** 1: the member has bought enough for the reward. */
  isReward?: number;
  /** 1: the refund was approved. */
  refundType?: number;
  afterSaleId?: Id;
  registedAt: number;
  orderId?: Id;
}
