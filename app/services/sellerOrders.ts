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
  /** Only orders of this status. */
  statusStr?: number | '';
  /** Only this order. */
  id?: Id;
  buyerId?: Id;
  /** Of the buyer. */
  mobile?: string;
  channel?: number;
  /** From this day on, and before this one: "2026-11-01" */
  startAt?: string;
  endAt?: string;
  /** "1,3": only the maker's goods */
  sourceStr?: string;
  /** How far the shop's commission is: 1 may still go back, 2 due, 3 paid out */
  rebateStatus?: Id;
  /** "[1,2]" */
  rebateStatuses?: string;
}

/** The platform's part stands in the order or beside it: from here on it is beside it. */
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

/** An answer without an order failed. */
export async function getSellerOrderDetail(orderId: Id) {
  const order = await httpClient
    .get<SellerOrder | undefined>(url`/api/quorvel/seller/order/${orderId}/detail`)
    .body();
  if (!order?.shopOrder?.id) throw new RequestError('The answer holds no order', `GET sold order ${orderId}`);
  return normalizePlatformDiscount(order);
}

export const addRemark = (remark: { orderId: Id; remark: string }) =>
  httpClient.post(url`/api/quorvel/order/remark`).send(remark).succeeded();

export const closeOrder = async (orderId: Id) =>
  httpClient.post(url`/api/quorvel/seller/order/cancel`).query({ orderId });

export const shipOrderLine = async (lineId: Id) =>
  httpClient.post(url`/api/quorvel/seller/ship`).query({ orderId: lineId });

/** Without the range of the price there is nothing to change. */
export async function getOrderAllocation(skuOrderId: Id) {
  const allocation = await httpClient
    .get<OrderAllocation | undefined>(url`/api/order/allocation`)
    .query({ skuOrderId })
    .body();
  if (!allocation?.price) throw new RequestError('The answer holds no price', 'GET /api/order/allocation');
  return allocation;
}

/** The server refuses a price that was left empty. */
export const updatePrice = async ({ id, fee }: { id: Id; fee: number | '' }) =>
  httpClient.put(url`/api/quorvel/order/${id}/modify-price`).query({ fee });

export interface SellerRefundsQuery {
  pageNo?: number;
  size?: number;
  /** Of the buyer. */
  mobile?: string;
  /** 1 before shipping, 2 money alone, 3 with the goods */
  type?: number;
}

export const getSellerRefundPaging = (query: SellerRefundsQuery) =>
  httpClient.get<Paging<SellerRefundRow>>(url`/api/quorvel/seller/refund/paging`).query(query).page();

export async function getSellerRefundDetail(afterSaleId: Id) {
  const request = await httpClient
    .get<SellerRefund | undefined>(url`/api/quorvel/seller/refund/${afterSaleId}/detail`)
    .body();
  if (!request?.afterSale?.id)
    throw new RequestError('The answer holds no request', `GET sold refund ${afterSaleId}`);
  return request;
}

export interface SellerPreviewQuery {
  /** Of the line. */
  orderIds: Id;
  orderType: Id;
  type: RefundKind;
}

export const previewSellerRefund = (query: SellerPreviewQuery) =>
  httpClient.get<RefundPreview>(url`/api/quorvel/seller/refund/preview`).query(query).body();

/** Answers nothing when the request wasn't taken. */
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
