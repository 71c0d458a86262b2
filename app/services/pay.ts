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

/** What these orders cost; the promotion is the platform's. */
export const getOrderInfo = (orderIds: readonly Id[], promotionId?: Id) =>
  httpClient
    .get<PayInfo>(url`/api/quorvel/order/info`)
    .query({ orderIds: orderIds.join(','), promotionId })
    .body();

/** The gateway's channels have a path of their own. */
const isGateway = (channel: string) => channel.startsWith('cpcn-yiqifu');

/** Begins a payment. */
export const pay = (request: PayRequest) =>
  httpClient
    .post<PayAnswer>(
      isGateway(request.channel) ? url`/api/quorvel/order/yiqifu` : url`/api/quorvel/order/pay`,
    )
    .send(request)
    .body();

/** Status 1 is paid. */
export const getPayStatus = (orderId: Id, paymentId: Id) =>
  httpClient.get<{ status: number }>(url`/api/order/pay_status/${orderId}/${paymentId}`).body();

/** What is known of a card that has paid before. */
export const queryBankidCard = (number: string) =>
  httpClient.get<CardBinding | undefined>(url`/api/quorvel/order/pay/cpcn/binding`).query({ number }).body();

/** Has the bank send its code to the phone of the card's holder. */
export const getverificationcode = (request: CardCodeRequest) =>
  httpClient.post<CardResponse>(url`/api/quorvel/order/pay/cpcn/quick/1302`).send(request).body();

/** Pays by the card for which the code was sent. */
export const payGoldunion = (request: CardPayment) =>
  httpClient.post<CardResponse>(url`/api/quorvel/order/pay/cpcn/quick/1303`).send(request).body();
