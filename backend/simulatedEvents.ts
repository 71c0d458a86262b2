import type { FastifyInstance } from 'fastify';
import type { AfterSaleTimes } from './domain/afterSales/afterSale';
import { decideAfterSale, recordExternalStep } from './domain/afterSales/afterSaleActions';
import { findOrder, getParcels } from './domain/ledger';
import { issueInvoice } from './domain/orders/invoices';
import { cancelOrder } from './domain/orders/orderChanges';
import { replyToReview } from './domain/orders/writeReview';
import { completePayment, startPayment } from './domain/payments/pay';
import type { Parcel } from './domain/shipping/parcel';
import { markAsPicked, shipOrder } from './domain/shipping/ship';
import { findSellerAccount, reviewSellerAccount } from './domain/shops/sellerOnboarding';
import { remitVerificationAmount } from './domain/wallet/bankVerification';
import { rejectIdentity } from './domain/wallet/identities';
import { HttpError } from './httpError';
import {
  flag,
  integer,
  nonEmptyText,
  oneOf,
  optional,
  type ParsedFields,
  parseFields,
  type Shape,
} from './parseFields';
import type { BackendState } from './state';

type EventHandler = (state: BackendState, body: unknown) => void;

const defineEvent =
  <S extends Shape>(shape: S, act: (state: BackendState, sent: ParsedFields<S>) => unknown): EventHandler =>
  (state, body) => {
    act(state, parseFields(body, shape));
  };

const findAfterSale = ({ ledger }: BackendState, id: number) => {
  const request = ledger.afterSales.find((one) => one.id === id);
  if (!request) throw new HttpError(404, `no after-sale ${id}`);
  return request;
};

const findParcel = ({ ledger }: BackendState, id: number) => {
  const parcel = ledger.parcels.find((one) => one.id === id);
  if (!parcel) throw new HttpError(404, `no parcel ${id}`);
  return parcel;
};

/** What happens outside the app, by its name. */
const EVENTS: Record<string, EventHandler> = {
  /** A payment that was begun, or an order that nobody began to pay. */
  pay: defineEvent(
    { paymentId: optional(integer), orderId: optional(integer), isConfirmed: optional(flag) },
    (state, { paymentId, orderId = 0, isConfirmed = true }) =>
      completePayment(
        state,
        paymentId ?? startPayment(state, [findOrder(state.ledger, orderId)], 'alipay-app').id,
        isConfirmed,
      ),
  ),
  pick: defineEvent({ orderId: integer }, (state, { orderId }) =>
    markAsPicked(state, findOrder(state.ledger, orderId)),
  ),
  /** All that is left, or so many pieces of one line. */
  ship: defineEvent(
    {
      orderId: integer,
      lineId: optional(integer),
      quantity: optional(integer),
      carrier: optional(nonEmptyText),
      number: optional(nonEmptyText),
      remark: optional(nonEmptyText),
    },
    (state, { orderId, lineId, quantity = 1, ...waybill }) =>
      shipOrder(
        state,
        findOrder(state.ledger, orderId),
        lineId ? { [lineId]: quantity } : undefined,
        waybill,
      ),
  ),
  arrive: defineEvent({ parcelId: integer }, (state, { parcelId }) => {
    findParcel(state, parcelId).arrivedAt ??= state.now();
  }),
  install: defineEvent(
    { orderId: integer, appointmentTime: integer },
    (state, { orderId, appointmentTime }) => {
      const { receiver, lines } = findOrder(state.ledger, orderId);
      const parcels = getParcels(state.ledger, orderId);
      const holdsIt = ({ quantities }: Parcel) =>
        lines.some(({ id, isInstall }) => isInstall && quantities[id]);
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
    },
  ),
  invoice: defineEvent(
    { orderId: integer, carrier: optional(nonEmptyText), number: optional(nonEmptyText) },
    (state, { orderId, ...mailed }) => issueInvoice(state, findOrder(state.ledger, orderId), mailed),
  ),
  /** The mall's own shop has no merchant in the app. */
  close: defineEvent({ orderId: integer }, (state, { orderId }) =>
    cancelOrder(state, findOrder(state.ledger, orderId), 'seller'),
  ),
  decide: defineEvent(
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
      const request = findAfterSale(state, afterSaleId);
      decideAfterSale(state, findOrder(state.ledger, request.orderId), request, right, 'seller', reason);
    },
  ),
  afterSale: defineEvent(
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
      const request = findAfterSale(state, afterSaleId);
      recordExternalStep(state, findOrder(state.ledger, request.orderId), request, step);
    },
  ),
  /** The mall takes a merchant's data, or refuses them for a reason. */
  audit: defineEvent({ shopId: integer, reason: optional(nonEmptyText) }, (state, { shopId, reason }) =>
    reviewSellerAccount(state, shopId, reason),
  ),
  /** The payment platform refuses the account that the merchant asks for next. */
  refuseAccount: defineEvent({ shopId: integer, reason: nonEmptyText }, (state, { shopId, reason }) => {
    findSellerAccount(state, shopId).nextAccountRejection = reason;
  }),
  /** The payment platform sends a small amount, in fen, to an account that its owner has to prove. */
  remit: defineEvent({ personId: integer, amount: integer }, (state, { personId, amount }) =>
    remitVerificationAmount(state, personId, amount),
  ),
  /** What somebody told of themselves doesn't fit their identity card. */
  refuseIdentity: defineEvent({ personId: integer }, (state, { personId }) =>
    rejectIdentity(state, personId),
  ),
  /** The shop answers to what its buyer wrote. */
  answerReview: defineEvent({ lineId: integer, text: nonEmptyText }, (state, { lineId, text }) => {
    const line = state.ledger.orders.flatMap(({ lines }) => lines).find(({ id }) => id === lineId);
    if (!line) throw new HttpError(404, `no line ${lineId}`);
    replyToReview(state, line, text);
  }),
};

/** `POST /_mall/play/ship {"orderId": 800103}` adds one fact, dated now, that no call of the app tells. */
export function registerSimulatedEvents(app: FastifyInstance) {
  for (const [name, act] of Object.entries(EVENTS))
    app.post(`/_mall/play/${name}`, (request) => {
      act(app.state, request.body);
      return true;
    });
}
