import type { MallState } from '../../state';
import { type Goods, skuById } from '../catalogue';
import { DAY, MINUTE } from '../seeded';
import { afterSalesOf, parcelsOf, paymentsOf } from './book';
import type { Line, Order } from './order';
import { isOpen } from './request';

const PAY_WITHIN = 30 * MINUTE;
const RECEIVED_AFTER = 10 * DAY;
const EXTENDED = 5 * DAY;
const AFTER_SALES_LAST = 30 * DAY;

/** The kind of goods that decides what can be done with a line; ordinary ones have none. */
export const itemKindOf = ({ item, category }: Goods): '4' | '6' | '8' | undefined => {
  if (category.name === '电子卡券') return '4';
  if (item.type === 6) return '6';
  return item.type === 8 ? '8' : undefined;
};

/** Services, card codes and pledges reach the buyer without a parcel. */
export const isSent = (state: MallState, { skuId }: Line) =>
  itemKindOf(skuById(state.catalogue, skuId).goods) === undefined;

/** When an order came how far; what hasn't happened by now is missing. */
export interface Progress {
  depositPaidAt?: number;
  /** All of it, as far as the mall has heard. */
  paidAt?: number;
  /** The buyer paid, and the mall hasn't heard of it. */
  isUnheard: boolean;
  payBy: number;
  expiredAt?: number;
  sentAt?: number;
  isAllSent: boolean;
  /** When receipt counts as confirmed without a word of the buyer. */
  receivedBy?: number;
  receivedAt?: number;
  /** From then on nothing goes back any more. */
  settledAt?: number;
}

const passed = (at: number | undefined, now: number) => (at !== undefined && at <= now ? at : undefined);

function paymentProgress(
  state: MallState,
  order: Order,
): Pick<Progress, 'depositPaidAt' | 'paidAt' | 'isUnheard' | 'payBy' | 'expiredAt'> {
  const made = paymentsOf(state.book, order.id).filter(({ paidAt }) => paidAt !== undefined);
  const first = made.find(({ stage }) => stage !== 2);
  const last = order.presale ? made.find(({ stage }) => stage === 2) : first;
  const payBy = order.presale && first ? order.presale.finalPaymentEndAt : order.at + PAY_WITHIN;
  return {
    depositPaidAt: order.presale && first?.heardAt && first.paidAt,
    paidAt: last?.heardAt && last.paidAt,
    isUnheard: made.some(({ heardAt }) => !heardAt),
    payBy,
    expiredAt: last ? undefined : passed(payBy, state.now()),
  };
}

const piecesSent = (state: MallState, order: Order, line: Line) =>
  parcelsOf(state.book, order.id).reduce((sum, { pieces }) => sum + (pieces[line.id] ?? 0), 0);

export function progressOf(state: MallState, order: Order): Progress {
  const now = state.now();
  const payment = paymentProgress(state, order);
  const parcels = parcelsOf(state.book, order.id).map(({ at }) => at);
  const toSend = order.lines.filter((line) => isSent(state, line));
  const isAllSent =
    payment.paidAt !== undefined &&
    toSend.every((line) => piecesSent(state, order, line) + piecesBack(state, order, line) >= line.quantity);
  const sentAt = parcels.length ? Math.min(...parcels) : toSend.length ? undefined : payment.paidAt;
  const lastSentAt = parcels.length ? Math.max(...parcels) : payment.paidAt;
  const receivedBy =
    isAllSent && lastSentAt ? lastSentAt + RECEIVED_AFTER + (order.done.extended ? EXTENDED : 0) : undefined;
  const receivedAt = order.done.confirmed ?? passed(receivedBy, now);
  return {
    ...payment,
    sentAt,
    isAllSent,
    receivedBy,
    receivedAt,
    settledAt: receivedAt && settledAt(state, order, receivedAt),
  };
}

function settledAt(state: MallState, order: Order, receivedAt: number) {
  const requests = afterSalesOf(state.book, order.id);
  if (requests.some(isOpen)) return undefined;
  const ends = requests.map(({ times }) => Math.max(0, ...Object.values(times)));
  return passed(Math.max(receivedAt + AFTER_SALES_LAST, ...ends), state.now());
}

/** How many pieces of a line went back for good; gifts and services go with their goods. */
export function piecesBack(state: MallState, order: Order, line: Line): number {
  const goods = order.lines.find(({ id }) => id === line.belongsTo);
  if (goods) return Math.floor((line.quantity * piecesBack(state, order, goods)) / goods.quantity);
  return afterSalesOf(state.book, order.id)
    .filter(({ times }) => times.refundedAt !== undefined)
    .reduce((sum, { pieces }) => sum + (pieces[line.id] ?? 0), 0);
}

/** It ended by itself, or somebody ended it, before it was paid. */
export const isVoid = (state: MallState, order: Order, progress = progressOf(state, order)) =>
  Boolean(order.done.cancelled || order.done.closed || progress.expiredAt);
