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
  if (!request) throw new HttpError(404, `no refund request has the id ${id}`);
  return request;
};

const findParcel = ({ ledger }: BackendState, id: number) => {
  const parcel = ledger.parcels.find((one) => one.id === id);
  if (!parcel) throw new HttpError(404, `no parcel has the id ${id}`);
  return parcel;
};

/** Events that happen outside the app. The key is the last part of the URL: `POST /_backend/events/ship`. */
const EVENTS: Record<string, EventHandler> = {
  /** Completes a payment that the buyer has started, or pays an order for which none was started. */
  pay: defineEvent(
    { paymentId: optional(integer), orderId: optional(integer), isConfirmed: optional(flag) },
    (state, { paymentId, orderId = 0, isConfirmed = true }) =>
      completePayment(
        state,
        paymentId ?? startPayment(state, [findOrder(state.ledger, orderId)], 'alipay-app').id,
        isConfirmed,
      ),
  ),
  /** The warehouse starts to pack the order, so the delivery address can't be changed any more. */
  startPacking: defineEvent({ orderId: integer }, (state, { orderId }) =>
    markAsPicked(state, findOrder(state.ledger, orderId)),
  ),
  /** Ships everything that is left, or with `lineId` only some pieces of one line. */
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
  /** A parcel arrives. */
  arrive: defineEvent({ parcelId: integer }, (state, { parcelId }) => {
    findParcel(state, parcelId).arrivedAt ??= state.now();
  }),
  /** An installation is booked or, if the appointment is in the past, completed. */
  install: defineEvent(
    { orderId: integer, appointmentTime: integer },
    (state, { orderId, appointmentTime }) => {
      const { receiver, lines } = findOrder(state.ledger, orderId);
      const parcels = getParcels(state.ledger, orderId);
      const holdsIt = ({ quantities }: Parcel) =>
        lines.some(({ id, isInstall }) => isInstall && quantities[id]);
      const parcel = parcels.find(holdsIt) ?? parcels[0];
      if (!parcel)
        throw new HttpError(400, `order ${orderId} hasn't been shipped yet; send events/ship first`);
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
  /** An invoice is issued. With `carrier` and `number`, it is mailed and can be tracked. */
  invoice: defineEvent(
    { orderId: integer, carrier: optional(nonEmptyText), number: optional(nonEmptyText) },
    (state, { orderId, ...mailed }) => issueInvoice(state, findOrder(state.ledger, orderId), mailed),
  ),
  /** Cancels an order as the seller. The official shop has no seller who could do that in the app. */
  cancelOrder: defineEvent({ orderId: integer }, (state, { orderId }) =>
    cancelOrder(state, findOrder(state.ledger, orderId), 'seller'),
  ),
  /** The seller decides on a refund request: `action` is one of the names below. */
  decideRefundRequest: defineEvent(
    {
      afterSaleId: integer,
      action: oneOf(
        'refundApplyAgree',
        'refundApplyReject',
        'returnApplyAgree',
        'returnApplyReject',
        'refund',
      ),
      reason: optional(nonEmptyText),
    },
    (state, { afterSaleId, action, reason }) => {
      const request = findAfterSale(state, afterSaleId);
      decideAfterSale(state, findOrder(state.ledger, request.orderId), request, action, 'seller', reason);
    },
  ),
  /** The next step of a refund request, such as the brand's approval or the arrival of returned items. */
  advanceRefundRequest: defineEvent(
    {
      afterSaleId: integer,
      step: oneOf<keyof AfterSaleTimes>(
        'quorvelAgreedAt',
        'quorvelRejectedAt',
        'buyerReturnedAt',
        'sellerConfirmedAt',
        'sellerRejectConfirmedAt',
        'payoutRejectedAt',
      ),
    },
    (state, { afterSaleId, step }) => {
      const request = findAfterSale(state, afterSaleId);
      recordExternalStep(state, findOrder(state.ledger, request.orderId), request, step);
    },
  ),
  /** Approves a seller's data, or rejects them if there is a `reason`. */
  reviewSeller: defineEvent(
    { shopId: integer, reason: optional(nonEmptyText) },
    (state, { shopId, reason }) => reviewSellerAccount(state, shopId, reason),
  ),
  /** Makes the payment platform reject the seller's next application for an account. */
  rejectSellerAccount: defineEvent({ shopId: integer, reason: nonEmptyText }, (state, { shopId, reason }) => {
    findSellerAccount(state, shopId).nextAccountRejection = reason;
  }),
  /** Sends a small amount, in fen, to a seller's bank account. The seller has to enter it to verify the account. */
  sendVerificationAmount: defineEvent({ personId: integer, amount: integer }, (state, { personId, amount }) =>
    remitVerificationAmount(state, personId, amount),
  ),
  /** Rejects the submitted real name, because it doesn't match the identity card. */
  rejectIdentity: defineEvent({ personId: integer }, (state, { personId }) =>
    rejectIdentity(state, personId),
  ),
  /** Publishes the shop's reply to a review. */
  replyToReview: defineEvent({ lineId: integer, text: nonEmptyText }, (state, { lineId, text }) => {
    const line = state.ledger.orders.flatMap(({ lines }) => lines).find(({ id }) => id === lineId);
    if (!line) throw new HttpError(404, `no order line has the id ${lineId}`);
    replyToReview(state, line, text);
  }),
};

/**
 * Adds an endpoint for each event, for example `POST /_backend/events/ship {"orderId": 800103}`. The event happens at
 * the server's current time.
 */
export function registerSimulatedEvents(app: FastifyInstance) {
  for (const [name, act] of Object.entries(EVENTS))
    app.post(`/_backend/events/${name}`, (request) => {
      act(app.state, request.body);
      return true;
    });
}
