import type { CardAnswer, CardBinding } from 'app/records/payment';
import type { FastifyInstance } from 'fastify';
import { fields, integer, listOf, nonEmptyText, oneOf, optional, text } from '../fields';
import { HttpError } from '../httpError';
import { BANKS } from '../records/cards';
import { orderById } from '../records/ledger/book';
import { beginPayment, dueOfAll, settle } from '../records/ledger/pay';
import { SMS_CODE } from '../records/people';
import { catchRejection } from './payment';

/** Paying by bank card needs no login: the code that the bank sends is the proof. */
export function cardPaymentCalls(app: FastifyInstance) {
  const CARD_ORDERS = { orderIds: listOf(nonEmptyText), stage: optional(integer) };
  const cardOrders = ([joined = '']: string[]) =>
    joined.split('、').map((id) => orderById(app.state.book, integer(id, 'orderIds')));

  app.get('/api/quorvel/order/pay/cpcn/binding', (request) => {
    const { number } = fields(request.query, { number: nonEmptyText });
    return app.state.cards.find(({ accountNumber }) => accountNumber === number);
  });

  app.post('/api/quorvel/order/pay/cpcn/quick/1302', (request) => {
    const sent = fields(request.body, {
      ...CARD_ORDERS,
      bankId: oneOf(...Object.keys(BANKS)),
      accountName: nonEmptyText,
      accountNumber: nonEmptyText,
      phoneNumber: nonEmptyText,
      identificationNumber: nonEmptyText,
      identificationType: oneOf(0),
      cardType: oneOf('10', '20'),
      validDate: text,
      cvn2: text,
      txSNBinding: text,
    });
    return catchRejection((): CardAnswer => {
      dueOfAll(app.state, cardOrders(sent.orderIds));
      if (!/^[1-9]\d{15,18}$/.test(sent.accountNumber))
        throw new HttpError(400, '银行卡号有误，请核对后重试');
      const { accountName, accountNumber, bankId, phoneNumber, txSNBinding } = sent;
      const known = app.state.cards.find((card) => card.outId === txSNBinding);
      if (txSNBinding && known?.accountNumber !== accountNumber)
        throw new HttpError(400, '银行卡与绑定信息不符');
      const outId = txSNBinding || `TX${crypto.randomUUID().slice(0, 8)}`;
      const card: CardBinding = {
        accountName,
        accountNumber,
        bankId,
        bankName: BANKS[bankId],
        outId,
        phoneNumber,
      };
      app.state.cardCodes.set(sent.orderIds[0], card);
      return { success: true };
    });
  });

  app.post('/api/quorvel/order/pay/cpcn/quick/1303', (request) => {
    const { orderIds, smsValidationCode } = fields(request.body, {
      ...CARD_ORDERS,
      smsValidationCode: nonEmptyText,
    });
    return catchRejection((): CardAnswer => {
      const { cards, cardCodes } = app.state;
      const card = cardCodes.get(orderIds[0]);
      if (!card) throw new HttpError(400, '请先获取短信验证码');
      if (smsValidationCode !== SMS_CODE) throw new HttpError(400, '短信验证码错误');
      settle(app.state, beginPayment(app.state, cardOrders(orderIds), 'cpcn-quick').id);
      cardCodes.delete(orderIds[0]);
      if (!cards.some(({ outId }) => outId === card.outId)) cards.push(card);
      return { success: true };
    });
  });
}
