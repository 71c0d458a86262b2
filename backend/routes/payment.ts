/*
 * Answers the app's calls around paying for orders: what is due, starting a payment, and asking
 * whether it has gone through. Each route first goes through ownOrders, so the later steps work on
 * a non-empty list of the caller's own orders. A pay request then passes the channel and stage
 * checks, begins the payment in app.state, and looks up in redirectOf how the payer's side is
 * opened. The payment ID in that answer is what the status route expects later.
 */
import type { PayAnswer, PayInfo, RedirectInfo } from 'app/records/payment';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { fields, idList, integer, listOf, nonEmptyText, optional, text } from '../fields';
import { HttpError } from '../httpError';
import { skuById } from '../records/catalogue';
import { orderById, paymentsOf } from '../records/ledger/book';
import type { Order } from '../records/ledger/order';
import { beginPayment, dueOfAll, settle } from '../records/ledger/pay';
import type { Payment } from '../records/ledger/payment';
import { itemKindOf } from '../records/ledger/progress';
import { isFromBrowser, member } from '../session';
import { gatewayAddress } from './gateway';

/** What the payer's side is opened with; every form names the payment. */
const redirectOf: Record<string, (payment: Payment, request: FastifyRequest) => PayAnswer['result']> = {
  'alipay-app': signedText,
  'unionpay-app': signedText,
  'wechatpay-app': signedRecord,
  'cpcn-yiqifu-ali-app': signedRecord,
  'cpcn-yiqifu-wx-app': signedRecord,
  'alipay-wap': pageToPay,
  'wechatpay-h5': pageToPay,
  'unionpay-wap': pageToPay,
  'wechatpay-jsapi': signedRecord,
  'cpcn-ali-web': codeToScan,
  'cpcn-wx-web': codeToScan,
  mockpay: ({ channel }) => ({ channel }),
};

/**
 * The values are strings so that signedText can hand them to URLSearchParams. The sign is a new
 * random UUID on each call, so two calls for one payment differ.
 */
const signedFields = ({ id, fee }: Payment) => ({
  paymentId: String(id),
  total: String(fee),
  sign: crypto.randomUUID(),
});

function signedText(payment: Payment) {
  const redirectInfo: RedirectInfo = String(new URLSearchParams(signedFields(payment)));
  return { channel: payment.channel, redirectInfo };
}

function signedRecord(payment: Payment) {
  const { channel } = payment;
  // Spreading false adds nothing, so only cpcn-yiqifu-wx-app gets a qrauthCode.
  const redirectInfo: RedirectInfo = {
    ...signedFields(payment),
    ...(channel === 'cpcn-yiqifu-wx-app' && { qrauthCode: crypto.randomUUID() }),
  };
  return { channel, redirectInfo };
}

/** The app shows the page itself; from a browser it leads back to the cashier. */
function pageToPay({ id, channel }: Payment, request: FastifyRequest) {
  const back = isFromBrowser(request) ? '?back=cashier' : '';
  return { channel, redirectUrl: gatewayAddress(request, `/pay/${id}${back}`) };
}

function codeToScan({ id, channel }: Payment, request: FastifyRequest) {
  const redirectInfo: RedirectInfo = { codeUrl: gatewayAddress(request, `/pay/${id}`) };
  return { channel, redirectInfo, redirectUrl: gatewayAddress(request, '/code') };
}

/** A refusal that the answer itself tells. */
export function catchRejection<T extends object>(act: () => T): T | { success: false; message: string } {
  try {
    return act();
  } catch (error) {
    // Other errors are thrown on, so a 404 keeps its status. This works only for a synchronous
    // act; a promise that rejects later would bypass the catch.
    if (error instanceof HttpError && error.status === 400) return { success: false, message: error.message };
    throw error;
  }
}

export function paymentCalls(app: FastifyInstance) {
  const ownOrders = (request: FastifyRequest, orderIds: number[]): Order[] => {
    const { id } = member(request);
    const orders = [...new Set(orderIds)].map((orderId) => orderById(app.state.book, orderId));
    // Refuses the whole list if one order belongs to somebody else. An empty list gets the same
    // 404, which is why the routes can read orders[0] without a check.
    if (!orders.length || orders.some(({ buyerId }) => buyerId !== id))
      throw new HttpError(404, '订单不存在');
    return orders;
  };

  app.get('/api/quorvel/order/info', (request): PayInfo => {
    const { orderIds } = fields(request.query, { orderIds: idList, promotionId: optional(integer) });
    const orders = ownOrders(request, orderIds);
    const { stage, fee, payBy } = dueOfAll(app.state, orders);
    // The times are in milliseconds: with payBy 90,500 ahead of now, payExpireSeconds is 90. Only
    // in stage 1 is the fee also the deposit.
    return {
      fee,
      depositFee: stage === 1 ? fee : 0,
      createTime: orders[0].at,
      payExpireSeconds: Math.floor((payBy - app.state.now()) / 1000),
      tradeExpire: payBy,
      orderReceiverInfos: orders.map(({ receiver }) => ({ receiverInfoJson: JSON.stringify(receiver) })),
    };
  });

  const itemTypeOf = ({ lines }: Order) =>
    itemKindOf(skuById(app.state.catalogue, lines[0].skuId).goods) ?? '1';

  const pay = (request: FastifyRequest) => {
    const { orderIds, channel, stage } = fields(request.body, {
      channel: nonEmptyText,
      orderIds: listOf(integer),
      stage: optional(integer),
      promotionId: optional(integer),
      code: optional(text),
    });
    const orders = ownOrders(request, orderIds);
    return catchRejection((): PayAnswer => {
      const redirect = redirectOf[channel];
      const isMock = channel === 'mockpay';
      if (!redirect || (isMock && app.state.configuration['pay.mockpay.enable'] !== 'true'))
        throw new HttpError(400, '暂不支持该支付方式');
      // A missing or zero stage skips the check. A client that sends 1 after the orders have moved
      // to 2 is refused before a payment is begun.
      if (stage && stage !== dueOfAll(app.state, orders).stage)
        throw new HttpError(400, '订单已进入其他支付阶段');
      const payment = beginPayment(app.state, orders, channel);
      // Nobody has to act for mockpay, so it is settled within the same request.
      if (isMock) settle(app.state, payment.id);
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
      // All orders in the path are checked for their buyer, but the payment is looked up among
      // those of the first one.
      const [order] = ownOrders(request, idList(request.params.orderIds, 'orderIds'));
      const paymentId = integer(request.params.paymentId, 'paymentId');
      const payment = paymentsOf(app.state.book, order.id).find(({ id }) => id === paymentId);
      if (!payment) throw new HttpError(404, '支付单不存在');
      return { status: payment.heardAt ? 1 : 0 };
    },
  );
}
