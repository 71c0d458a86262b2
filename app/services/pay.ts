import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type {
  CardBinding,
  CardCodeRequest,
  CardPayment,
  CardResponse,
  PayAnswer,
  PayInfo,
  PayRequest,
} from 'app/domain/payment';

/** Price and payment deadline of the orders. `promotionId` is the platform-wide promotion. */
export const getOrderInfo = (orderIds: readonly Id[], promotionId?: Id) =>
  httpClient
    .get<PayInfo>(url`/api/quorvel/order/info`)
    .query({ orderIds: orderIds.join(','), promotionId })
    .body();

/** The payment gateway has a separate endpoint. */
const isGateway = (channel: string) => channel.startsWith('cpcn-yiqifu');

/** Starts a payment. The result contains the data for opening the payment app or page. */
export const pay = (request: PayRequest) =>
  httpClient
    .post<PayAnswer>(
      isGateway(request.channel) ? url`/api/quorvel/order/yiqifu` : url`/api/quorvel/order/pay`,
    )
    .send(request)
    .body();

/** Loads the status of a payment. 1: paid */
export const getPayStatus = (orderId: Id, paymentId: Id) =>
  httpClient.get<{ status: number }>(url`/api/order/pay_status/${orderId}/${paymentId}`).body();

/** Data of a bank card that was used before, by its number. Resolves to undefined for new cards. */
export const queryBankidCard = (number: string) =>
  httpClient.get<CardBinding | undefined>(url`/api/quorvel/order/pay/cpcn/binding`).query({ number }).body();

/** Makes the bank send a verification code to the card holder. */
export const getverificationcode = (request: CardCodeRequest) =>
  httpClient.post<CardResponse>(url`/api/quorvel/order/pay/cpcn/quick/1302`).send(request).body();

/** Pays with the card that the last verification code was sent for. */
export const payGoldunion = (request: CardPayment) =>
  httpClient.post<CardResponse>(url`/api/quorvel/order/pay/cpcn/quick/1303`).send(request).body();
