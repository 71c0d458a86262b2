/*
 * Starts payments for orders and reports on them. A member's payment goes from `ownOrders` over
 * the channel and stage checks to `beginPayment`, and `redirectOf` then forms what opens the
 * payer's side. Paying by card takes two calls that meet in `app.state.cardCodes`: the first
 * leaves the card there, the second takes it up, settles the payment and keeps the card in
 * `app.state.cards`. Refusals with status 400 inside these steps come back as ordinary answers
 * with `success: false`.
 */
import type { CardAnswer, CardBinding, PayAnswer, PayInfo, RedirectInfo } from 'app/records/payment';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { fields, filled, ids, listOf, oneOf, optional, text, whole } from '../fields';
import { orderById, paymentsOf } from '../records/book/book';
import type { Order } from '../records/book/order';
import { beginPayment, dueOfAll, settle } from '../records/book/pay';
import type { Payment } from '../records/book/payment';
import { itemKindOf } from '../records/book/progress';
import { BANKS } from '../records/cards';
import { skuById } from '../records/catalogue';
import { SMS_CODE } from '../records/people';
import { Refusal } from '../refusal';
import { member } from '../session';
import { gatewayAddress } from './gateway';

/** What the payer's side is opened with; every form names the payment. */
const redirectOf: Record<string, (payment: Payment, request: FastifyRequest) => PayAnswer['result']> = {
  'alipay-app': signedText,
  'unionpay-app': signedText,
  'wechatpay-app': signedRecord,
  'cpcn-yiqifu-ali-app': signedRecord,
  'cpcn-yiqifu-wx-app': signedRecord,
  'alipay-wap': ({ id, channel }, request) => ({
    channel,
    redirectUrl: gatewayAddress(request, `/pay/${id}`),
  }),
  'cpcn-ali-web': codeToScan,
  'cpcn-wx-web': codeToScan,
  // Needs no address to go to, as `pay` has settled the payment before this is called.
  mockpay: ({ channel }) => ({ channel }),
};

/**
 * The numbers become texts, and `sign` is a new random UUID on each call, so two answers for one
 * payment differ.
 */
const signedFields = ({ id, fee }: Payment) => ({
  paymentId: String(id),
  total: String(fee),
  sign: crypto.randomUUID(),
});

/**
 * Has to stay a function declaration, like `signedRecord` and `codeToScan`: `redirectOf` names
 * them while the module loads, when a const further down would not be initialised yet. Payment 7
 * with a fee of 1999 gives `paymentId=7&total=1999&sign=` and the UUID.
 */
function signedText(payment: Payment) {
  const redirectInfo: RedirectInfo = String(new URLSearchParams(signedFields(payment)));
  return { channel: payment.channel, redirectInfo };
}

function signedRecord(payment: Payment) {
  const { channel } = payment;
  const redirectInfo: RedirectInfo = {
    ...signedFields(payment),
    ...(channel === 'cpcn-yiqifu-wx-app' && { qrauthCode: crypto.randomUUID() }),
  };
  return { channel, redirectInfo };
}

/**
 * `codeUrl` is where the code leads, the pay page; `redirectUrl` is the address that draws a code
 * as a picture.
 */
function codeToScan({ id, channel }: Payment, request: FastifyRequest) {
  const redirectInfo: RedirectInfo = { codeUrl: gatewayAddress(request, `/pay/${id}`) };
  return { channel, redirectInfo, redirectUrl: gatewayAddress(request, '/code') };
}

/** A refusal that the answer itself tells. */
function answered<T extends object>(act: () => T): T | { success: false; message: string } {
  try {
    return act();
  } catch (error) {
    // Other errors go on, among them a `Refusal` with 404. `act` has to be synchronous, as a
    // rejected promise would get past this catch.
    if (error instanceof Refusal && error.status === 400) return { success: false, message: error.message };
    throw error;
  }
}

export function paymentCalls(app: FastifyInstance) {
  const ownOrders = (request: FastifyRequest, orderIds: number[]): Order[] => {
    const { id } = member(request);
    const orders = [...new Set(orderIds)].map((orderId) => orderById(app.state.book, orderId));
    // One foreign order refuses the whole request, and so does an empty list.
    if (!orders.length || orders.some(({ buyerId }) => buyerId !== id)) throw new Refusal(404, '订单不存在');
    return orders;
  };

  app.get('/api/quorvel/order/info', (request): PayInfo => {
    const { orderIds } = fields(request.query, { orderIds: ids, promotionId: optional(whole) });
    const orders = ownOrders(request, orderIds);
    const { stage, fee, payBy } = dueOfAll(app.state, orders);
    // `payBy` is in milliseconds: 90500 left are answered as 90 seconds. The deposit equals the
    // fee in stage 1 and is 0 otherwise.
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
      channel: filled,
      orderIds: listOf(whole),
      stage: optional(whole),
      promotionId: optional(whole),
      code: optional(text),
    });
    const orders = ownOrders(request, orderIds);
    return answered((): PayAnswer => {
      const redirect = redirectOf[channel];
      const isMock = channel === 'mockpay';
      if (!redirect || (isMock && app.state.configuration['pay.mockpay.enable'] !== 'true'))
        throw new Refusal(400, '暂不支持该支付方式');
      // A payment page left open may still send a stage that has passed; a missing stage or 0
      // skips the comparison.
      if (stage && stage !== dueOfAll(app.state, orders).stage)
        throw new Refusal(400, '订单已进入其他支付阶段');
      // Comes after the checks, so a request they refuse begins no payment, and before `redirect`,
      // which needs the payment's id.
      const payment = beginPayment(app.state, orders, channel);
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
      // Ownership is checked for all the orders named, but the payment is looked up under the
      // first.
      const [order] = ownOrders(request, ids(request.params.orderIds, 'orderIds'));
      const paymentId = whole(request.params.paymentId, 'paymentId');
      const payment = paymentsOf(app.state.book, order.id).find(({ id }) => id === paymentId);
      if (!payment) throw new Refusal(404, '支付单不存在');
      // Goes by `heardAt`, not by the `paidAt` that the gateway's page looks at.
      return { status: payment.heardAt ? 1 : 0 };
    },
  );

  // Paying by bank card needs no login: the bank's code is the proof.
  const CARD_ORDERS = { orderIds: listOf(filled), stage: optional(whole) };
  // The ids come joined in the first entry: ['12、13'] stands for orders 12 and 13.
  const cardOrders = ([joined = '']: string[]) =>
    joined.split('、').map((id) => orderById(app.state.book, whole(id, 'orderIds')));

  app.get('/api/quorvel/order/pay/cpcn/binding', (request) => {
    const { number } = fields(request.query, { number: filled });
    return app.state.cards.find(({ accountNumber }) => accountNumber === number);
  });

  app.post('/api/quorvel/order/pay/cpcn/quick/1302', (request) => {
    const sent = fields(request.body, {
      ...CARD_ORDERS,
      bankId: oneOf(...Object.keys(BANKS)),
      accountName: filled,
      accountNumber: filled,
      phoneNumber: filled,
      identificationNumber: filled,
      identificationType: oneOf(0),
      cardType: oneOf('10', '20'),
      validDate: text,
      cvn2: text,
      txSNBinding: text,
    });
    return answered((): CardAnswer => {
      dueOfAll(app.state, cardOrders(sent.orderIds));
      // One digit from 1 to 9 and 15 to 18 more make 16 to 19 digits, without spaces.
      if (!/^[1-9]\d{15,18}$/.test(sent.accountNumber)) throw new Refusal(400, '银行卡号有误，请核对后重试');
      const { accountName, accountNumber, bankId, phoneNumber, txSNBinding } = sent;
      const known = app.state.cards.find((card) => card.outId === txSNBinding);
      // An unknown binding leaves `known` undefined, so it is refused just like one that belongs
      // to another card number. Without a binding the card counts as new and gets an `outId`
      // below.
      if (txSNBinding && known?.accountNumber !== accountNumber)
        throw new Refusal(400, '银行卡与绑定信息不符');
      const outId = txSNBinding || `TX${crypto.randomUUID().slice(0, 8)}`;
      const card: CardBinding = {
        accountName,
        accountNumber,
        bankId,
        bankName: BANKS[bankId],
        outId,
        phoneNumber,
      };
      // The key is the joined text as sent, so the second call must send '12、13' in the same order
      // again to find the card.
      app.state.cardCodes.set(sent.orderIds[0], card);
      return { success: true };
    });
  });

  app.post('/api/quorvel/order/pay/cpcn/quick/1303', (request) => {
    const { orderIds, smsValidationCode } = fields(request.body, {
      ...CARD_ORDERS,
      smsValidationCode: filled,
    });
    return answered((): CardAnswer => {
      const { cards, cardCodes } = app.state;
      const card = cardCodes.get(orderIds[0]);
      if (!card) throw new Refusal(400, '请先获取短信验证码');
      if (smsValidationCode !== SMS_CODE) throw new Refusal(400, '短信验证码错误');
      settle(app.state, beginPayment(app.state, cardOrders(orderIds), 'cpcn-quick').id);
      // Cleared after settling: when `beginPayment` or `settle` throws, the card waits for another
      // try. A wrong code leaves it there too.
      cardCodes.delete(orderIds[0]);
      // A card used through its binding keeps its `outId` and so isn't stored twice.
      if (!cards.some(({ outId }) => outId === card.outId)) cards.push(card);
      return { success: true };
    });
  });
}
