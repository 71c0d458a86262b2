import type { Fen } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import type { InvoiceTitle } from './invoice';
import type { OrderOperation, ShopOrder, SkuOrder } from './order';

/** What is asked for: 1 money back before shipping, 2 money alone, 3 money against the goods. */
export type RefundKind = '1' | '2' | '3';

/** A request to undo a purchase or a part of it. */
export interface AfterSale {
  id: number;
  /** 1 before shipping, 2 money alone, 3 with the goods */
  type: 1 | 2 | 3;
  /** 1 the mall's goods, 2 a partner's own, 3 the maker's in a partner shop */
  source: 1 | 2 | 3;
  /** 1 for the whole order, 2 for lines */
  orderType: 1 | 2;
  status: number;
  fee: Fen;
  reasonType: number;
  createdAt: number;
  extra: { quantity?: number };
}

/** When each step happened; `quorvel...` are the maker's own decisions. */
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
    /** Why it was refused. */
    sellerNote?: string;
    /** JSON of picture addresses. */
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
  dispatchedGlobalDiscount: Fen | null;
}

/** The most that a request can claim. */
export interface RefundPreview {
  /** For all `maxRefundQuantity` pieces. */
  maxCanRefundFee: Fen;
  maxRefundQuantity: number;
  skuOrderList: SkuOrder[];
  invoices: InvoiceTitle[];
  shopOrder: ShopOrder;
  orderOperations: OrderOperation[];
}

/** The server's words for what can be asked for before shipping, on the way and after receipt. */
export type AfterSaleOperation = 'refundApply' | 'returnApply' | 'returnApplyConfirmed';

export interface RefundApplication {
  apiType: AfterSaleOperation;
  /** Of the order or the line. */
  orderIds: Id;
  /** 1 an order, 2 a line */
  orderType?: Id;
  type?: RefundKind;
  refundFee?: Fen;
  reasonType: number;
  buyerNote: string;
  /** JSON of picture addresses. */
  imagesJson?: string;
  quantity?: number;
}

export interface RefundApplyResult {
  isCommentOrder: boolean;
  /** 1: an invoice for value added tax was mailed and has to come back. */
  invoiceBackStatus: number;
}

/** Where invoices for value added tax are sent back to. */
export interface InvoiceBackAddress {
  receiverName?: string;
  receiverMobile?: string;
  receiverAddress?: string;
}
