import { httpClient, RequestError } from 'app/core/http/httpClient';
import { type Url, url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type {
  AfterSaleOperation,
  AfterSaleRecord,
  AfterSaleRow,
  InvoiceBackAddress,
  RefundApplication,
  RefundApplyResult,
  RefundKind,
  RefundPreview,
} from 'app/domain/afterSale';
import type { Paging } from 'app/domain/paging';

export interface RefundPreviewQuery {
  /** ID of the order or the order line, depending on `orderType`. */
  orderId: Id;
  /** 1: an order, 2: an order line */
  orderType?: Id;
  type: RefundKind;
}

export const getRefundPreview = ({ orderId, orderType = 2, type }: RefundPreviewQuery) =>
  httpClient
    .get<RefundPreview>(Number(orderType) === 1 ? url`/api/refund/preview` : url`/api/quorvel/refund/preview`)
    .query({ orderIds: orderId, orderType, type })
    .body();

const applicationPaths: Record<AfterSaleOperation, Url> = {
  refundApply: url`/api/buyer/order/refund`,
  returnApply: url`/api/quorvel/buyer/order/return`,
  returnApplyConfirmed: url`/api/quorvel/buyer/order/return/confirmed`,
};

/** Submits a refund request. Resolves to undefined if the server didn't accept it. */
export const applyRefund = ({ apiType, ...application }: RefundApplication) =>
  httpClient
    .post<RefundApplyResult | undefined>(applicationPaths[apiType])
    .type('form')
    .send(application)
    .body();

export const getInvoiceBackMsg = () =>
  httpClient
    .get<InvoiceBackAddress | undefined>(url`/api/quorvel/customer/invoiceBack/getInvoiceBackAddress`)
    .body();

/** Resolves to whether the buyer can still get the cash back for reviewing this order line. */
export const getCommentRefundApplyStatus = (skuOrderId: Id) =>
  httpClient.get(url`/api/quorvel/comment/refund/apply/check`).query({ skuOrderId }).succeeded();

export interface RefundListQuery {
  pageNo?: number;
  /** Only requests for this order or order line, depending on `orderLevel`. */
  orderId?: Id;
  /** 1: an order, 2: an order line */
  orderLevel?: Id;
}

export const getRefundList = ({ pageNo = 1, orderId, orderLevel }: RefundListQuery) =>
  httpClient
    .get<Paging<AfterSaleRow>>(url`/api/buyer/refund/paging`)
    .query({ size: 10, pageNo, orderId, orderLevel })
    .page();

export async function getRefundDetail(afterSaleId: Id) {
  const refund = await httpClient
    .get<AfterSaleRecord | undefined>(url`/api/buyer/refund/${afterSaleId}/detail`)
    .body();
  if (!refund?.afterSale?.id)
    throw new RequestError('The response contains no refund request', `GET refund ${afterSaleId}`);
  return refund;
}

export const cancelRefund = async (afterSaleId: Id) =>
  httpClient.put(url`/api/buyer/refund/${afterSaleId}/cancel`);
