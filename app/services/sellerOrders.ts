import { httpClient, RequestError } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { RefundApplication, RefundApplyResult, RefundKind, RefundPreview } from 'app/domain/afterSale';
import type { OrderAllocation } from 'app/domain/order';
import type { Paging } from 'app/domain/paging';
import type { SellerOrder, SellerRefund, SellerRefundRow } from 'app/domain/sellerOrder';

export interface SellerOrdersQuery {
  pageNo?: number;
  size?: number;
  /** Status to filter by; an empty string returns all orders. */
  statusStr?: number | '';
  /** If set, only this order is returned. */
  id?: Id;
  buyerId?: Id;
  /** Mobile number of the buyer. */
  mobile?: string;
  channel?: number;
  /** Range of order dates, in the form "2026-11-01". `endAt` is exclusive. */
  startAt?: string;
  endAt?: string;
  /** "1,3": only goods of the brand */
  sourceStr?: string;
  /** Status of the shop's commission. 1: pending, 2: due, 3: paid */
  rebateStatus?: Id;
  /** Several statuses as a JSON array, such as "[1,2]". */
  rebateStatuses?: string;
}

/** Copies the platform-wide discount from `shopOrder`, where some endpoints send it, to the order itself. */
const normalizePlatformDiscount = (order: SellerOrder): SellerOrder => ({
  ...order,
  dispatchedGlobalDiscount:
    order.dispatchedGlobalDiscount ?? order.shopOrder?.dispatchedGlobalDiscount ?? null,
});

export async function getSellerOrderPaging(query: SellerOrdersQuery) {
  const page = await httpClient
    .get<Paging<SellerOrder>>(url`/api/quorvel/seller/order/paging`)
    .query(query)
    .page();
  return { ...page, data: page.data.map(normalizePlatformDiscount) };
}

/** Loads an order. Rejects if the response contains none, so that no screen has to check for it. */
export async function getSellerOrderDetail(orderId: Id) {
  const order = await httpClient
    .get<SellerOrder | undefined>(url`/api/quorvel/seller/order/${orderId}/detail`)
    .body();
  if (!order?.shopOrder?.id)
    throw new RequestError('The response contains no order', `GET sold order ${orderId}`);
  return normalizePlatformDiscount(order);
}

export const addRemark = (remark: { orderId: Id; remark: string }) =>
  httpClient.post(url`/api/quorvel/order/remark`).send(remark).succeeded();

export const closeOrder = async (orderId: Id) =>
  httpClient.post(url`/api/quorvel/seller/order/cancel`).query({ orderId });

export const shipOrderLine = async (lineId: Id) =>
  httpClient.post(url`/api/quorvel/seller/ship`).query({ orderId: lineId });

/**
 * Loads the price range within which the seller can change the price of an order line. Rejects if the response has
 * none.
 */
export async function getOrderAllocation(skuOrderId: Id) {
  const allocation = await httpClient
    .get<OrderAllocation | undefined>(url`/api/order/allocation`)
    .query({ skuOrderId })
    .body();
  if (!allocation?.price)
    throw new RequestError('The response contains no price range', 'GET /api/order/allocation');
  return allocation;
}

/** Sets a new price in fen. The server rejects an empty string. */
export const updatePrice = async ({ id, fee }: { id: Id; fee: number | '' }) =>
  httpClient.put(url`/api/quorvel/order/${id}/modify-price`).query({ fee });

export interface SellerRefundsQuery {
  pageNo?: number;
  size?: number;
  /** Mobile number of the buyer. */
  mobile?: string;
  /** 1: refund before shipping, 2: refund without return, 3: return and refund */
  type?: number;
}

export const getSellerRefundPaging = (query: SellerRefundsQuery) =>
  httpClient.get<Paging<SellerRefundRow>>(url`/api/quorvel/seller/refund/paging`).query(query).page();

export async function getSellerRefundDetail(afterSaleId: Id) {
  const request = await httpClient
    .get<SellerRefund | undefined>(url`/api/quorvel/seller/refund/${afterSaleId}/detail`)
    .body();
  if (!request?.afterSale?.id)
    throw new RequestError('The response contains no refund request', `GET sold refund ${afterSaleId}`);
  return request;
}

export interface SellerPreviewQuery {
  /** ID of the order line. */
  orderIds: Id;
  orderType: Id;
  type: RefundKind;
}

export const previewSellerRefund = (query: SellerPreviewQuery) =>
  httpClient.get<RefundPreview>(url`/api/quorvel/seller/refund/preview`).query(query).body();

/** Submits a refund request on behalf of the buyer. Resolves to undefined if the server didn't accept it. */
export const requestRefundForBuyer = ({ apiType, ...application }: RefundApplication) =>
  httpClient
    .post<RefundApplyResult | undefined>(
      apiType === 'returnApplyConfirmed'
        ? url`/api/quorvel/seller/order/return/confirmed`
        : url`/api/quorvel/seller/order/return`,
    )
    .type('form')
    .send(application)
    .body();

export const cancelRefundRequest = async (id: Id) =>
  httpClient.put(url`/api/quorvel/seller/refund/${id}/cancel`);
export const startRefund = async (id: Id) => httpClient.put(url`/api/quorvel/seller/refund/${id}/pre`);
export const approveRefund = async (id: Id) => httpClient.put(url`/api/quorvel/seller/refund/${id}/agree`);
export const approveReturn = async (id: Id) => httpClient.put(url`/api/quorvel/seller/return/${id}/agree`);
export const rejectRefund = async (id: Id, reason: string) =>
  httpClient.put(url`/api/quorvel/seller/refund/${id}/reject`).query({ reason });
export const rejectReturn = async (id: Id, reason: string) =>
  httpClient.put(url`/api/quorvel/seller/return/${id}/reject`).query({ reason });
