/*
 * Starts payments for the user's orders and reports their state. The pay handler checks the
 * orders, the channel and the stage, then starts the payment and takes from REDIRECT_BY_CHANNEL
 * the function that shapes the answer. For web pages and QR codes that answer points to the routes
 * of paymentGateway.ts, where the user's click completes the payment in the same app.state. The
 * status route then reads the outcome by payment ID.
 */
import type { PayAnswer, PayInfo, RedirectInfo } from 'app/domain/payment';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { findSku } from '../domain/catalog/catalog';
import { findOrder, getPayments } from '../domain/ledger';
import type { Order } from '../domain/orders/order';
import { getItemKind } from '../domain/orders/progress';
import { completePayment, getTotalDue, startPayment } from '../domain/payments/pay';
import type { Payment } from '../domain/payments/payment';
import { HttpError } from '../httpError';
import { idList, integer, listOf, nonEmptyText, optional, parseFields, text } from '../parseFields';
import { isFromWebEdition, requireUser } from '../session';
import { getGatewayUrl } from './paymentGateway';

/**
 * Functions that create the data with which the app opens the payment provider, by payment method. The data contain the
 * payment ID, so that tests can complete the payment.
 */
const REDIRECT_BY_CHANNEL: Record<
  string,
  (payment: Payment, request: FastifyRequest) => PayAnswer['result']
> = {
  'alipay-app': createSignedText,
  'unionpay-app': createSignedText,
  'wechatpay-app': createSignedRecord,
  'cpcn-yiqifu-ali-app': createSignedRecord,
  'cpcn-yiqifu-wx-app': createSignedRecord,
  'alipay-wap': createPaymentPage,
  'wechatpay-h5': createPaymentPage,
  'unionpay-wap': createPaymentPage,
  'wechatpay-jsapi': createSignedRecord,
  'cpcn-ali-web': createPaymentQrCode,
  'cpcn-wx-web': createPaymentQrCode,
  // Has nothing to open: pay completes such a payment before the answer is built.
  mockpay: ({ channel }) => ({ channel }),
};

const createSignedFields = ({ id, fee }: Payment) => ({
  paymentId: String(id),
  total: String(fee),
  sign: crypto.randomUUID(),
});

function createSignedText(payment: Payment) {
  // Payment 12 with a fee of 5000 gives paymentId=12&total=5000&sign= followed by the UUID.
  const redirectInfo: RedirectInfo = String(new URLSearchParams(createSignedFields(payment)));
  return { channel: payment.channel, redirectInfo };
}

function createSignedRecord(payment: Payment) {
  const { channel } = payment;
  const redirectInfo: RedirectInfo = {
    ...createSignedFields(payment),
    ...(channel === 'cpcn-yiqifu-wx-app' && { qrauthCode: crypto.randomUUID() }),
  };
  return { channel, redirectInfo };
}

/**
 * In a browser, the payment page has to redirect back to the cashier. The app shows the page on a screen of its own.
 */
function createPaymentPage({ id, channel }: Payment, request: FastifyRequest) {
  const back = isFromWebEdition(request) ? '?back=cashier' : '';
  return { channel, redirectUrl: getGatewayUrl(request, `/pay/${id}${back}`) };
}

function createPaymentQrCode({ id, channel }: Payment, request: FastifyRequest) {
  // The code leads to the payment page without back, so a browser that opens it ends at the path /
  // and not at the cashier. The /code route draws the image from a codeUrl query parameter, which
  // redirectUrl doesn't contain yet.
  const redirectInfo: RedirectInfo = { codeUrl: getGatewayUrl(request, `/pay/${id}`) };
  return { channel, redirectInfo, redirectUrl: getGatewayUrl(request, '/code') };
}

/**
 * Runs `act`, and returns a 400 error as `{ success: false, message }` with the status 200, as the real server does for
 * payments.
 */
export function catchRejection<T extends object>(act: () => T): T | { success: false; message: string } {
  try {
    return act();
  } catch (error) {
    if (error instanceof HttpError && error.status === 400) return { success: false, message: error.message };
    throw error;
  }
}

export function paymentRoutes(app: FastifyInstance) {
  const ownOrders = (request: FastifyRequest, orderIds: number[]): Order[] => {
    const { id } = requireUser(request);
    // The Set drops repeated IDs: [7, 7, 9] gives two orders, and no order enters the total twice.
    const orders = [...new Set(orderIds)].map((orderId) => findOrder(app.state.ledger, orderId));
    // Another user's order and an empty list give the same 404. Past this point orders[0] exists.
    if (!orders.length || orders.some(({ buyerId }) => buyerId !== id))
      throw new HttpError(404, '订单不存在');
    return orders;
  };

  app.get('/api/quorvel/order/info', (request): PayInfo => {
    const { orderIds } = parseFields(request.query, { orderIds: idList, promotionId: optional(integer) });
    const orders = ownOrders(request, orderIds);
    const { stage, fee, payBy } = getTotalDue(app.state, orders);
    // The countdown is rounded down: 90,500 milliseconds left become 90 seconds. Outside stage 1
    // the deposit is 0.
    return {
      fee,
      depositFee: stage === 1 ? fee : 0,
      createTime: orders[0].placedAt,
      payExpireSeconds: Math.floor((payBy - app.state.now()) / 1000),
      tradeExpire: payBy,
      orderReceiverInfos: orders.map(({ receiver }) => ({ receiverInfoJson: JSON.stringify(receiver) })),
    };
  });

  // The first line of an order stands for the whole; '1' is used if getItemKind returns null or
  // undefined.
  const itemTypeOf = ({ lines }: Order) =>
    getItemKind(findSku(app.state.catalog, lines[0].skuId).goods) ?? '1';

  const pay = (request: FastifyRequest) => {
    const { orderIds, channel, stage } = parseFields(request.body, {
      channel: nonEmptyText,
      orderIds: listOf(integer),
      stage: optional(integer),
      promotionId: optional(integer),
      code: optional(text),
    });
    const orders = ownOrders(request, orderIds);
    // The checks inside throw a 400, which catchRejection turns into an answer with success false;
    // errors from parseFields and ownOrders above are not converted.
    return catchRejection((): PayAnswer => {
      const redirect = REDIRECT_BY_CHANNEL[channel];
      const isMock = channel === 'mockpay';
      // The setting is compared with the string 'true'. This check comes before startPayment, so a
      // request refused here starts no payment.
      if (!redirect || (isMock && app.state.configuration['pay.mockpay.enable'] !== 'true'))
        throw new HttpError(400, '暂不支持该支付方式');
      if (stage && stage !== getTotalDue(app.state, orders).stage)
        throw new HttpError(400, '订单已进入其他支付阶段');
      const payment = startPayment(app.state, orders, channel);
      if (isMock) completePayment(app.state, payment.id);
      return {
        success: true,
        itemType: itemTypeOf(orders[0]),
        paymentId: payment.id,
        result: redirect(payment, request),
      };
    });
  };
  app.post('/api/quorvel/order/pay', pay);
  app.post('/api/quorvel/order/yiqifu', pay);

  app.get<{ Params: { orderIds: string; paymentId: string } }>(
    '/api/order/pay_status/:orderIds/:paymentId',
    (request) => {
      const [order] = ownOrders(request, idList(request.params.orderIds, 'orderIds'));
      // Converted to a number because the strict comparison with id would never match the text
      // from the path.
      const paymentId = integer(request.params.paymentId, 'paymentId');
      const payment = getPayments(app.state.ledger, order.id).find(({ id }) => id === paymentId);
      if (!payment) throw new HttpError(404, '支付单不存在');
      return { status: payment.confirmedAt ? 1 : 0 };
    },
  );
}
