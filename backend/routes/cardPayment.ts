/*
 * Pays orders by bank card in two steps. The 1302 call checks the card and parks it in
 * app.state.pendingCardBindings; the 1303 call checks the SMS code, pays and keeps the card in
 * app.state.paymentCards for later use. The binding endpoint finds such a kept card by its number.
 */
import type { CardBinding, CardResponse } from 'app/domain/payment';
import type { FastifyInstance } from 'fastify';
import { SMS_CODE } from '../domain/accounts/people';
import { findOrder } from '../domain/ledger';
import { completePayment, getTotalDue, startPayment } from '../domain/payments/pay';
import { BANK_NAMES } from '../domain/payments/paymentCards';
import { HttpError } from '../httpError';
import { integer, listOf, nonEmptyText, oneOf, optional, parseFields, text } from '../parseFields';
import { catchRejection } from './payments';

/** These endpoints need no login, because the bank's SMS code verifies the buyer. */
export function cardPaymentRoutes(app: FastifyInstance) {
  const CARD_ORDERS = { orderIds: listOf(nonEmptyText), stage: optional(integer) };
  // Reads only the first list entry, which holds the order ids joined by a separator: ['12、15']
  // gives orders 12 and 15.
  const cardOrders = ([joined = '']: string[]) =>
    joined.split('、').map((id) => findOrder(app.state.ledger, integer(id, 'orderIds')));

  app.get('/api/quorvel/order/pay/cpcn/binding', (request) => {
    const { number } = parseFields(request.query, { number: nonEmptyText });
    return app.state.paymentCards.find(({ accountNumber }) => accountNumber === number);
  });

  app.post('/api/quorvel/order/pay/cpcn/quick/1302', (request) => {
    const sent = parseFields(request.body, {
      ...CARD_ORDERS,
      bankId: oneOf(...Object.keys(BANK_NAMES)),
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
    // Parsing the fields happens before this, so errors in them don't pass through catchRejection;
    // those thrown inside do.
    return catchRejection((): CardResponse => {
      getTotalDue(app.state, cardOrders(sent.orderIds));
      if (!/^[1-9]\d{15,18}$/.test(sent.accountNumber))
        throw new HttpError(400, '银行卡号有误，请核对后重试');
      const { accountName, accountNumber, bankId, phoneNumber, txSNBinding } = sent;
      const existing = app.state.paymentCards.find((card) => card.outId === txSNBinding);
      // A binding that is sent must belong to a kept card with the same number. An unknown one
      // fails as well, because existing is then undefined.
      if (txSNBinding && existing?.accountNumber !== accountNumber)
        throw new HttpError(400, '银行卡与绑定信息不符');
      const outId = txSNBinding || `TX${crypto.randomUUID().slice(0, 8)}`;
      const card: CardBinding = {
        accountName,
        accountNumber,
        bankId,
        bankName: BANK_NAMES[bankId],
        outId,
        phoneNumber,
      };
      // The key is the unsplit text of the first entry, so the 1303 call must send the ids in the
      // same order. Asking again replaces the parked card.
      app.state.pendingCardBindings.set(sent.orderIds[0], card);
      return { success: true };
    });
  });

  app.post('/api/quorvel/order/pay/cpcn/quick/1303', (request) => {
    const { orderIds, smsValidationCode } = parseFields(request.body, {
      ...CARD_ORDERS,
      smsValidationCode: nonEmptyText,
    });
    return catchRejection((): CardResponse => {
      const { paymentCards, pendingCardBindings } = app.state;
      const card = pendingCardBindings.get(orderIds[0]);
      if (!card) throw new HttpError(400, '请先获取短信验证码');
      if (smsValidationCode !== SMS_CODE) throw new HttpError(400, '短信验证码错误');
      // Payment comes before the parked card is deleted. If it throws, the card stays and the
      // buyer can send the code again without repeating the first step.
      completePayment(app.state, startPayment(app.state, cardOrders(orderIds), 'cpcn-quick').id);
      pendingCardBindings.delete(orderIds[0]);
      // A card paid with through an existing binding has the outId of a kept card, so it isn't
      // added twice.
      if (!paymentCards.some(({ outId }) => outId === card.outId)) paymentCards.push(card);
      return { success: true };
    });
  });
}
