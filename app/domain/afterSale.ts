import type { Fen } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import type { InvoiceTitle } from './invoice';
import type { OrderOperation, ShopOrder, SkuOrder } from './order';

/** 1: refund before shipping, 2: refund without return, 3: return and refund. The same codes as `AfterSale.type`. */
export type RefundKind = '1' | '2' | '3';

/** A refund request for a whole order or some of its lines, with or without a return of the goods. */
export interface AfterSale {
  id: number;
  /** 1: refund before shipping, 2: refund without return, 3: return and refund */
  type: 1 | 2 | 3;
  /** 1: the brand's goods, 2: a partner shop's own goods, 3: the brand's goods, sold by a partner shop */
  source: 1 | 2 | 3;
  /** 1: for the whole order, 2: for single lines */
  orderType: 1 | 2;
  /** See `RefundStatus` and `refundStatusMap`. */
  status: number;
  fee: Fen;
  /** See `refundResonMap`. */
  reasonType: number;
  createdAt: number;
  /** Number of returned pieces. */
  extra: { quantity?: number };
}

/** Time of each step that has happened. `seller...` are decisions of the shop, `quorvel...` of the brand. */
export interface AfterSaleTimeRecord {
  sellerAgreedAt?: number;
  sellerRejectedAt?: number;
  quorvelAgreedAt?: number;
  quorvelRejectedAt?: number;
  buyerReturnedAt?: number;
  sellerConfirmedAt?: number;
  sellerRejectConfirmedAt?: number;
  refundedAt?: number;
  canceledAt?: number;
}

export interface AfterSaleRecord {
  afterSale: AfterSale;
  afterSaleDetail: {
    buyerNote: string;
    /** The shop's reason for rejecting the request. */
    sellerNote?: string;
    /** JSON array of image URLs. */
    imagesJson?: string;
  };
  afterSaleTimeRecord: AfterSaleTimeRecord;
  skuOrderList: SkuOrder[];
  shopOrder: ShopOrder;
  operations: OrderOperation[];
}

export interface AfterSaleRow {
  afterSale: AfterSale;
  operations: OrderOperation[];
  skuOrders: SkuOrder[];
  /** The share of the platform-wide discount that applies to these lines. */
  dispatchedGlobalDiscount: Fen | null;
}

/** Limits of a new refund request. */
export interface RefundPreview {
  /** The highest refund if all `maxRefundQuantity` pieces are returned. */
  maxCanRefundFee: Fen;
  maxRefundQuantity: number;
  skuOrderList: SkuOrder[];
  invoices: InvoiceTitle[];
  shopOrder: ShopOrder;
  orderOperations: OrderOperation[];
}

/** Kinds of refund requests that the server may allow: before shipping, during delivery, and after receipt. */
export type AfterSaleOperation = 'refundApply' | 'returnApply' | 'returnApplyConfirmed';

export interface RefundApplication {
  apiType: AfterSaleOperation;
  /** ID of the order or the order line, depending on `orderType`. */
  orderIds: Id;
  /** 1: a whole order, 2: an order line */
  orderType?: Id;
  type?: RefundKind;
  refundFee?: Fen;
  reasonType: number;
  buyerNote: string;
  /** JSON array of image URLs. */
  imagesJson?: string;
  quantity?: number;
}

export interface RefundApplyResult {
  isCommentOrder: boolean;
  /** 1: the buyer has received a VAT invoice by mail and must send it back. */
  invoiceBackStatus: number;
}

/** The address that buyers send VAT invoices back to. */
export interface InvoiceBackAddress {
  receiverName?: string;
  receiverMobile?: string;
  receiverAddress?: string;
}
