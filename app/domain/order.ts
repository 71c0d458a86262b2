import type { Fen } from 'app/core/format/money';
import type { ReceiverInfo } from './address';
import type { InvoiceTitle } from './invoice';
import type { Sku } from './item';
import type { Promotion } from './promotion';

/** How far an order or one of its lines has come; what is below 0 has ended or goes back. */
export const OrderStatus = {
  unpaid: 0,
  paid: 1,
  sent: 2,
  received: 3,
  reviewed: 4,
  cancelled: -1,
  closed: -2,
  refundAsked: -3,
  refundAgreed: -4,
  refundRefused: -5,
  refunded: -6,
  afterSaleAsked: -7,
  returnAgreed: -8,
  returnRefused: -9,
  returned: -10,
  goodsAccepted: -11,
  goodsRefused: -12,
  expired: -13,
  deleted: -14,
} as const;

/** Something that the server lets somebody do. */
export interface OrderOperation {
  text: string;
  /** 'buyer', 'seller' */
  operator?: string[];
}

/** The kind of goods: '4' card codes, '6' a longer warranty, '8' a pledge. */
export type ItemKind = '4' | '6' | '8';

/** What was bought of one SKU. Amounts are for all its pieces, flags are texts. */
export interface SkuOrder {
  id: number;
  itemId: number;
  itemName: string;
  skuId: number;
  skuImage: string;
  skuAttrs: { attrKey?: string; attrVal: string; attrValue?: string }[];
  /** The same attributes, or their JSON. */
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
  /** 2: the store delivers it itself. */
  source: number;
  /** 2: the store issues the invoice itself. */
  sign: number;
  /** Hundredths of a percent. */
  commissionRate?: number;
  commissionStatus?: number;
  extra: {
    itemType?: ItemKind;
    isInstall?: string;
    isGift?: string;
    /** The gift that came with it. */
    giftSkuId?: string;
    /** What a review pays. */
    commentRefundFee?: Fen | string;
    /** 'OCP': bought on another platform. */
    outFrom?: string;
  };
}

export interface ShopOrder {
  id: number;
  shopId: number;
  shopName: string;
  status: number;
  /** 1 the mall's own shop, 2 another. */
  type: number;
  /** 2: placed in a partner shop. */
  orderType: number;
  /** Before the platform's discount. */
  fee: Fen;
  originFee: Fen;
  /** Of the shop. */
  discount: Fen;
  shipFee: Fen;
  /** Paid with points. */
  integral: Fen;
  /** The seller's new price: below 0 it is lower. */
  diffFee: Fen;
  depositFee: Fen;
  hasRefund: boolean;
  buyerNote: string;
  createdAt: number;
  updatedAt: number;
  extra: {
    itemType?: ItemKind;
    /** Digits of a time. */
    shipmentAutoConfirmAt?: number | string;
    /** There once receipt was put off. */
    buyerDelayInfo?: string;
    /** Of a mailed invoice. */
    shipmentCorpCode?: string;
    shipmentSerialNo?: string;
    /** The payment's state can be asked for. */
    showSearchButton?: string;
  };
}

export interface OrderPayment {
  /** 1 paid */
  status: number;
  /** Of a presale: 1 the deposit, 2 the rest. */
  stage?: number;
  channel?: string;
  paidAt?: number;
}

/** When somebody comes to install the goods. */
export interface WorkOrder {
  appointmentTime?: number;
  /** 1 all day, 2 morning, 3 afternoon, 4 evening */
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

/** The lines that travel together. */
export interface SkuOrderGroup {
  skuOrderAndOperations: SkuOrderAndOperations[];
  /** There once they have left. */
  shipment?: { id: number };
}

export interface OrderInvoice {
  invoice: InvoiceTitle;
  /** Pictures of what was issued. */
  quorvelInvoices: { image: string }[];
}

/** Who gets the goods, as agreed when they were ordered. */
export type OrderReceiver = Omit<ReceiverInfo, 'id' | 'isDefault' | 'updatedAt'>;

/** One order of one shop, as lists and its own screen show it. */
export interface ShopOrderDetail {
  shopOrder: ShopOrder;
  shopOrderOperations?: OrderOperation[];
  quorvelSkuOrderAndOperationReforms: SkuOrderGroup[];
  /** Only the first counts. */
  orderReceiverInfos: { receiverInfo: OrderReceiver }[];
  payment?: OrderPayment;
  /** Of a presale: the deposit and the rest. */
  payments?: OrderPayment[];
  invoices: OrderInvoice[];
  isPresale: boolean;
  isDepositPay: boolean;
  isFinalPay: boolean;
  preSalePromotion?: Promotion;
  dispatchedGlobalDiscount: Fen | null;
  globalPromotionId?: number;
  totalDiscountOfSkuOrders: Fen;
  autoCancelTime?: number;
  shipAt?: number;
  confirmAt?: number;
  commentAt?: number;
  shopPhoneNumber: string;
}

export interface OrderCount {
  waitPay: number;
  waitDelivery: number;
  waitReceipt: number;
  waitCommentSku: number;
  commentedSku: number;
  /** Promoters who wait for an answer. */
  auditRetailer: number;
}

/** How the price of a line is made up, for a seller who changes it. */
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
  /** The bounds of the new price, for one piece. */
  price: { o2oLowPrice: Fen; o2oHigtPrice: Fen };
}
