import type { Fen } from 'app/core/format/money';
import type { ReceiverInfo } from './address';
import type { InvoiceTitle } from './invoice';
import type { Sku } from './item';
import type { Promotion } from './promotion';

/** Status of an order or an order line. Negative values: cancelled, expired, or with a refund request. */
export const OrderStatus = {
  unpaid: 0,
  paid: 1,
  sent: 2,
  received: 3,
  reviewed: 4,
  cancelled: -1,
  closed: -2,
  refundRequested: -3,
  refundAgreed: -4,
  refundRejected: -5,
  refunded: -6,
  afterSaleRequested: -7,
  returnAgreed: -8,
  returnRejected: -9,
  returned: -10,
  goodsAccepted: -11,
  goodsRejected: -12,
  expired: -13,
  deleted: -14,
} as const;

/** An operation that the server allows for an order, an order line or a refund request. */
export interface OrderOperation {
  text: string;
  /** The users who may do it: "buyer", "seller" or both. */
  operator?: string[];
}

/**
 * Goods that need special handling. "4": digital codes, "6": extended warranty, "8": pledge (认筹), which isn't shipped
 */
export type ItemKind = '4' | '6' | '8';

/** An order line: all pieces of one variant. Amounts are totals for all pieces. Flags in `extra` are strings. */
export interface SkuOrder {
  id: number;
  itemId: number;
  itemName: string;
  skuId: number;
  skuImage: string;
  skuAttrs: { attrKey?: string; attrVal: string; attrValue?: string }[];
  /** `skuAttrs` in another format, or as a JSON string. */
  skuAttributes: string | { attrVal: string }[];
  skuAttr: string[];
  originFee: Fen;
  fee: Fen;
  paidFee: Fen;
  depositFee: Fen;
  quantity: number;
  status: number;
  commented: boolean;
  shopId: number;
  shopName: string;
  /** 2: the shop delivers this line itself. */
  source: number;
  /** 2: the shop issues the invoice for this line itself. */
  sign: number;
  /** In hundredths of a percent. */
  commissionRate?: number;
  commissionStatus?: number;
  extra: {
    itemType?: ItemKind;
    isInstall?: string;
    isGift?: string;
    /** Variant ID of the gift that came with this line. */
    giftSkuId?: string;
    /** Cash back that the buyer gets for a review, in fen. */
    commentRefundFee?: Fen | string;
    /** "OCP": bought on another platform. */
    outFrom?: string;
  };
}

export interface ShopOrder {
  id: number;
  shopId: number;
  shopName: string;
  status: number;
  /** 1: order of the official shop, 2: of another shop */
  type: number;
  /** 2: placed in a partner shop. */
  orderType: number;
  /** Amount before the platform-wide discount. */
  fee: Fen;
  originFee: Fen;
  /** Discount on the whole order. */
  discount: Fen;
  shipFee: Fen;
  /** Amount paid with points. */
  integral: Fen;
  /** Price change by the seller; negative if the price was reduced. */
  diffFee: Fen;
  depositFee: Fen;
  hasRefund: boolean;
  buyerNote: string;
  createdAt: number;
  updatedAt: number;
  extra: {
    itemType?: ItemKind;
    /** When receipt is confirmed automatically, in ms. Can be a string. */
    shipmentAutoConfirmAt?: number | string;
    /** Set after the buyer has extended the time for confirming receipt. */
    buyerDelayInfo?: string;
    /** Carrier and tracking number of a mailed VAT invoice. */
    shipmentCorpCode?: string;
    shipmentSerialNo?: string;
    /** "true": the buyer can refresh the payment status. */
    showSearchButton?: string;
  };
}

export interface OrderPayment {
  /** 1: paid, 0: not paid yet, negative: failed */
  status: number;
  /** Only for presales. 1: deposit, 2: final payment */
  stage?: number;
  channel?: string;
  paidAt?: number;
}

/** Appointment for installing the goods. */
export interface WorkOrder {
  appointmentTime?: number;
  /** 1: all day, 2: morning, 3: afternoon, 4: evening */
  appointmentRange?: number;
  receiveUserName?: string;
  mobile?: string;
}

export interface SkuOrderAndOperations {
  skuOrder: SkuOrder;
  skuOrderOperations: OrderOperation[];
  sku: Sku;
  canFirstComment: boolean;
  quorvelWorkOrder?: WorkOrder;
}

/** Order lines that are shipped together. */
export interface SkuOrderGroup {
  skuOrderAndOperations: SkuOrderAndOperations[];
  /** Undefined until the lines are shipped. */
  shipment?: { id: number };
}

export interface OrderInvoice {
  invoice: InvoiceTitle;
  /** Images of the issued invoice. */
  quorvelInvoices: { image: string }[];
}

/** The delivery address at the time of the order. Later changes to the user's address don't affect it. */
export type OrderReceiver = Omit<ReceiverInfo, 'id' | 'isDefault' | 'updatedAt'>;

/** An order with its lines, payment and invoice. Each order contains goods of one shop only. */
export interface ShopOrderDetail {
  shopOrder: ShopOrder;
  shopOrderOperations?: OrderOperation[];
  quorvelSkuOrderAndOperationReforms: SkuOrderGroup[];
  /** The app uses only the first address. */
  orderReceiverInfos: { receiverInfo: OrderReceiver }[];
  payment?: OrderPayment;
  /** Only for presales: the deposit, then the final payment. */
  payments?: OrderPayment[];
  invoices: OrderInvoice[];
  isPresale: boolean;
  /** The deposit of a presale can be paid now. */
  isDepositPay: boolean;
  /** The final payment of a presale can be made now. */
  isFinalPay: boolean;
  preSalePromotion?: Promotion;
  /** This order's share of the platform-wide discount. */
  dispatchedGlobalDiscount: Fen | null;
  globalPromotionId?: number;
  /** Sum of the discounts on single lines. */
  totalDiscountOfSkuOrders: Fen;
  /** Unpaid orders are cancelled at this time. */
  autoCancelTime?: number;
  shipAt?: number;
  confirmAt?: number;
  commentAt?: number;
  shopPhoneNumber: string;
}

/** Number of orders by status, shown as badges. */
export interface OrderCount {
  waitPay: number;
  waitDelivery: number;
  waitReceipt: number;
  waitCommentSku: number;
  commentedSku: number;
  /** Number of promoters who have applied and wait for approval. */
  auditRetailer: number;
}

/** Price of an order line with its discounts, for sellers who want to change it. */
export interface OrderAllocation {
  id: number;
  originFee: Fen;
  skuGoodsDiscount: Fen;
  skuOrderDiscount: Fen;
  skuPlatformDiscount: Fen;
  skuIntegralDiscount: Fen;
  skuDiffFee: Fen;
  paidFee: Fen;
  quantity: number;
  /** The lowest and highest price that the seller can set per piece. */
  price: { o2oLowPrice: Fen; o2oHigtPrice: Fen };
}
