import { httpClient, RequestError } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { ExchangeRequest } from 'app/domain/exchange';
import type { OrderCount, OrderReceiver, ShopOrderDetail } from 'app/domain/order';
import type { Paging } from 'app/domain/paging';

export interface OrderListQuery {
  pageNo?: number;
  size?: number;
  /** Status to filter by; an empty string returns all orders. */
  statusStr?: number | '';
  /** If set, only this order is returned. */
  id?: Id;
  orderIdOrItemName?: string;
}

export const getOrderList = ({ size = 10, pageNo = 1, statusStr = '', id = '', ...more }: OrderListQuery) =>
  httpClient
    .get<Paging<ShopOrderDetail>>(url`/api/quorvel/buyer/order/paging`)
    .query({ size, pageNo, statusStr, id, ...more })
    .page();

/** Loads an order. Rejects if the response contains none, so that no screen has to check for it. */
export async function getOrderDetail(orderId: Id) {
  const order = await httpClient
    .get<ShopOrderDetail | undefined>(url`/api/quorvel/order/${orderId}/detail`)
    .body();
  if (!order?.shopOrder?.id) throw new RequestError('The response contains no order', `GET order ${orderId}`);
  return order;
}

export const getOrderCount = () =>
  httpClient.get<OrderCount | undefined>(url`/api/quorvel/order/count`).body();

export const cancelOrder = (orderId: Id) =>
  httpClient.post(url`/api/quorvel/buyer/order/cancel`).query({ orderId }).succeeded();

export const confirmOrder = (orderId: Id) =>
  httpClient.post(url`/api/buyer/confirm`).type('form').send({ orderId, orderType: 1 }).succeeded();

export const delayOrder = (orderId: Id) => httpClient.put(url`/api/buyer/${orderId}/delay`).succeeded();

/** Makes the server check again whether the order was paid. */
export const refreshOrderPay = async (orderId: Id) =>
  httpClient.get(url`/api/quorvel/order/pay/refresh`).query({ orderId, orderType: 1 });

export const deleteOrder = async (orderId: Id) =>
  httpClient.post(url`/api/quorvel/buyer/order/delete`).query({ orderId });

/** Resolves to whether the delivery address of the order can still be changed. */
export const getReceiverInfo = (shopOrderId: Id) =>
  httpClient.get(url`/api/quorvel/buyer/order/receiver-infos`).query({ shopOrderId }).succeeded();

export const updateReceiverInfo = (orderId: Id, receiverInfo: OrderReceiver) =>
  httpClient.post(url`/api/quorvel/buyer/order/receiver-infos/${orderId}`).send(receiverInfo).succeeded();

export const createExchangeOrder = (request: ExchangeRequest) =>
  httpClient.post(url`/api/quorvel/exchange/orders/integral/create`).send(request).succeeded();
