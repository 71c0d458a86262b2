import type { Fen } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import type { AfterSale, AfterSaleRecord, AfterSaleRow } from './afterSale';
import type { OrderPayment, ShopOrder, ShopOrderDetail, SkuOrder, SkuOrderAndOperations } from './order';

/** What a line earns the shop, or costs it for whoever else sold it. */
export interface LineCommission {
  commission: Fen;
  /** 0 the shop's own; 1 to 3 are paid by it, for goods that it delivers itself */
  commissionType: number;
  /** 0 not earned, 1 may still go back, 2 due, 3 paid out */
  commissionStatus?: number;
}

/** What the shop's people tell each other about an order. */
export interface OrderRemark {
  createdByName: string;
  createdAt: number;
  remark: string;
}

interface SellerSkuOrder extends SkuOrder {
  /** What the shop gets for goods of its own. */
  paymentFee?: Fen;
  /** As of a commission. */
  paymentStatus?: number;
}

export interface SellerLine extends SkuOrderAndOperations {
  skuOrder: SellerSkuOrder;
  quorvelSkuCommissionInfo?: LineCommission[];
}

interface SellerShopOrder extends ShopOrder {
  buyerName: string;
  /** The client it was placed with: 1 PC, 3 iOS, 4 Android, 5 H5, 6 mini program */
  channel: number;
  /** 1 a promoter brought the buyer, 2 the maker's own pages, 3 both */
  origin?: number;
  /** 9: a promoter */
  refererType?: number;
  /** Some answers have it here and not beside it. */
  dispatchedGlobalDiscount?: Fen | null;
}

/** An order as the shop that sold it sees it. */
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

/** A request to give something back, as the shop that sold it sees it. */
export interface SellerRefundRow extends AfterSaleRow {
  afterSale: SellerAfterSale;
  skuOrders: (SellerSkuOrder & { quorvelSkuRefundCommissionInfo?: LineCommission[] })[];
}

export interface SellerRefund extends AfterSaleRecord {
  /** What the request takes back of the shop's commission. */
  refundRebateInfo?: {
    refundRebate: Fen;
    /** 1 may still change, 2 due, 3 taken back, 4 there was none */
    refundRebateSettleStatus: number;
  };
}

/** What a new member's first order brought the shop, or what a refund took back of it. */
export interface SettleMemberReward {
  userName: string;
  reward: Fen;
  /** 1 may still go back, 2 due, 3 paid out */
  settleStatus: number;
  /** 1: the member has bought enough. */
  isReward?: number;
  /** 1: the refund was approved. */
  refundType?: number;
  afterSaleId?: Id;
  registedAt: number;
  orderId?: Id;
}
