import type { FastifyInstance } from 'fastify';
import { type Fields, fields, flag, integer, nonEmptyText, oneOf, optional, type Shape } from './fields';
import { HttpError } from './httpError';
import { remitVerificationAmount } from './records/bankProofs';
import { refuseIdentity } from './records/identities';
import type { AfterSaleTimes } from './records/ledger/afterSale';
import { orderById, parcelsOf } from './records/ledger/book';
import { issueInvoice } from './records/ledger/invoices';
import { cancelOrder } from './records/ledger/orderChanges';
import type { Parcel } from './records/ledger/parcel';
import { beginPayment, settle } from './records/ledger/pay';
import { decide, happen } from './records/ledger/requesting';
import { answerReview } from './records/ledger/review';
import { pick, shipOrder } from './records/ledger/shipping';
import { merchantOf, reviewSellerAccount } from './records/merchants';
import type { MallState } from './state';

type Play = (state: MallState, body: unknown) => void;

const play =
  <S extends Shape>(shape: S, act: (state: MallState, sent: Fields<S>) => unknown): Play =>
  (state, body) => {
    act(state, fields(body, shape));
  };

const requestById = ({ book }: MallState, id: number) => {
  const request = book.afterSales.find((one) => one.id === id);
  if (!request) throw new HttpError(404, `no after-sale ${id}`);
  return request;
};

const parcelById = ({ book }: MallState, id: number) => {
  const parcel = book.parcels.find((one) => one.id === id);
  if (!parcel) throw new HttpError(404, `no parcel ${id}`);
  return parcel;
};

/** What happens outside the app, by its name. */
const PLAYS: Record<string, Play> = {
  /** A payment that was begun, or an order that nobody began to pay. */
  pay: play(
    { paymentId: optional(integer), orderId: optional(integer), isHeard: optional(flag) },
    (state, { paymentId, orderId = 0, isHeard = true }) =>
      settle(
        state,
        paymentId ?? beginPayment(state, [orderById(state.book, orderId)], 'alipay-app').id,
        isHeard,
      ),
  ),
  pick: play({ orderId: integer }, (state, { orderId }) => pick(state, orderById(state.book, orderId))),
  /** All that is left, or so many pieces of one line. */
  ship: play(
    {
      orderId: integer,
      lineId: optional(integer),
      quantity: optional(integer),
      carrier: optional(nonEmptyText),
      number: optional(nonEmptyText),
      remark: optional(nonEmptyText),
    },
    (state, { orderId, lineId, quantity = 1, ...waybill }) =>
      shipOrder(state, orderById(state.book, orderId), lineId ? { [lineId]: quantity } : undefined, waybill),
  ),
  arrive: play({ parcelId: integer }, (state, { parcelId }) => {
    parcelById(state, parcelId).arrivedAt ??= state.now();
  }),
  install: play({ orderId: integer, appointmentTime: integer }, (state, { orderId, appointmentTime }) => {
    const { receiver, lines } = orderById(state.book, orderId);
    const parcels = parcelsOf(state.book, orderId);
    const holdsIt = ({ pieces }: Parcel) => lines.some(({ id, isInstall }) => isInstall && pieces[id]);
    const parcel = parcels.find(holdsIt) ?? parcels[0];
    if (!parcel) throw new HttpError(400, `order ${orderId} hasn't left yet`);
    const { receiveUserName, mobile } = receiver;
    const isDone = appointmentTime <= state.now();
    parcel.installation = {
      bookedAt: parcel.installation?.bookedAt ?? state.now(),
      appointmentTime,
      appointmentRange: 1,
      receiveUserName,
      mobile,
      ...(isDone && { doneAt: state.now() }),
    };
  }),
  invoice: play(
    { orderId: integer, carrier: optional(nonEmptyText), number: optional(nonEmptyText) },
    (state, { orderId, ...mailed }) => issueInvoice(state, orderById(state.book, orderId), mailed),
  ),
  /** The mall's own shop has no merchant in the app. */
  close: play({ orderId: integer }, (state, { orderId }) =>
    cancelOrder(state, orderById(state.book, orderId), 'seller'),
  ),
  decide: play(
    {
      afterSaleId: integer,
      right: oneOf(
        'refundApplyAgree',
        'refundApplyReject',
        'returnApplyAgree',
        'returnApplyReject',
        'refund',
      ),
      reason: optional(nonEmptyText),
    },
    (state, { afterSaleId, right, reason }) => {
      const request = requestById(state, afterSaleId);
      decide(state, orderById(state.book, request.orderId), request, right, 'seller', reason);
    },
  ),
  afterSale: play(
    {
      afterSaleId: integer,
      step: oneOf<keyof AfterSaleTimes>(
        'quorvelAgreedAt',
        'quorvelRejectedAt',
        'buyerReturnedAt',
        'sellerConfirmedAt',
        'sellerRejectConfirmedAt',
        'payoutRefusedAt',
      ),
    },
    (state, { afterSaleId, step }) => {
      const request = requestById(state, afterSaleId);
      happen(state, orderById(state.book, request.orderId), request, step);
    },
  ),
  /** The mall takes a merchant's data, or refuses them for a reason. */
  audit: play({ shopId: integer, reason: optional(nonEmptyText) }, (state, { shopId, reason }) =>
    reviewSellerAccount(state, shopId, reason),
  ),
  /** The payment platform refuses the account that the merchant asks for next. */
  refuseAccount: play({ shopId: integer, reason: nonEmptyText }, (state, { shopId, reason }) => {
    merchantOf(state, shopId).accountRefusal = reason;
  }),
  /** The payment platform sends a small amount, in fen, to an account that its owner has to prove. */
  remit: play({ personId: integer, amount: integer }, (state, { personId, amount }) =>
    remitVerificationAmount(state, personId, amount),
  ),
  /** What somebody told of themselves doesn't fit their identity card. */
  refuseIdentity: play({ personId: integer }, (state, { personId }) => refuseIdentity(state, personId)),
  /** The shop answers to what its buyer wrote. */
  answerReview: play({ lineId: integer, text: nonEmptyText }, (state, { lineId, text }) => {
    const line = state.book.orders.flatMap(({ lines }) => lines).find(({ id }) => id === lineId);
    if (!line) throw new HttpError(404, `no line ${lineId}`);
    answerReview(state, line, text);
  }),
};

/** `POST /_mall/play/ship {"orderId": 800103}` adds one fact, dated now, that no call of the app tells. */
export function playing(app: FastifyInstance) {
  for (const [name, act] of Object.entries(PLAYS))
    app.post(`/_mall/play/${name}`, (request) => {
      act(app.state, request.body);
      return true;
    });
}
