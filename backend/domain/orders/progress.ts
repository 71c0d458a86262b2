import type { BackendState } from '../../state';
import { isAfterSaleOpen } from '../afterSales/afterSaleStage';
import { findSku, type Goods } from '../catalog/catalog';
import { getAfterSales, getParcels, getPayments } from '../ledger';
import { DAY, MINUTE } from '../seededRandom';
import type { Order, OrderLine } from './order';

const PAYMENT_PERIOD = 30 * MINUTE;
const AUTO_CONFIRM_AFTER = 10 * DAY;
const RECEIPT_EXTENSION = 5 * DAY;
const AFTER_SALES_PERIOD = 30 * DAY;

/** The type of items with special rules: 4 card codes, 6 services, 8 pledges. Undefined for regular items. */
export const getItemKind = ({ item, category }: Goods): '4' | '6' | '8' | undefined => {
  if (category.name === '电子卡券') return '4';
  if (item.type === 6) return '6';
  return item.type === 8 ? '8' : undefined;
};

/** Whether the line is shipped. Services, card codes and pledges aren't. */
export const needsParcel = (state: BackendState, { skuId }: OrderLine) =>
  getItemKind(findSku(state.catalog, skuId).goods) === undefined;

/** When the order reached each step. Steps in the future are undefined. */
export interface OrderProgress {
  depositPaidAt?: number;
  /** When the order was paid completely and the server had received the confirmation. */
  paidAt?: number;
  /** Whether the buyer has paid, but the server hasn't received the confirmation yet. */
  isPaymentUnconfirmed: boolean;
  payBy: number;
  expiredAt?: number;
  sentAt?: number;
  isAllSent: boolean;
  /** When the receipt will be confirmed automatically, unless the buyer does it earlier. */
  autoConfirmAt?: number;
  receivedAt?: number;
  /** The end of the after-sales period. After this, nothing can be returned. */
  settledAt?: number;
}

const getIfPast = (at: number | undefined, now: number) => (at !== undefined && at <= now ? at : undefined);

function getPaymentProgress(
  state: BackendState,
  order: Order,
): Pick<OrderProgress, 'depositPaidAt' | 'paidAt' | 'isPaymentUnconfirmed' | 'payBy' | 'expiredAt'> {
  const made = getPayments(state.ledger, order.id).filter(({ paidAt }) => paidAt !== undefined);
  const first = made.find(({ stage }) => stage !== 2);
  const last = order.presale ? made.find(({ stage }) => stage === 2) : first;
  const payBy = order.presale && first ? order.presale.finalPaymentEndAt : order.placedAt + PAYMENT_PERIOD;
  return {
    depositPaidAt: order.presale && first?.confirmedAt && first.paidAt,
    paidAt: last?.confirmedAt && last.paidAt,
    isPaymentUnconfirmed: made.some(({ confirmedAt }) => !confirmedAt),
    payBy,
    expiredAt: last ? undefined : getIfPast(payBy, state.now()),
  };
}

const countSent = (state: BackendState, order: Order, line: OrderLine) =>
  getParcels(state.ledger, order.id).reduce((sum, { quantities }) => sum + (quantities[line.id] ?? 0), 0);

export function getOrderProgress(state: BackendState, order: Order): OrderProgress {
  const now = state.now();
  const payment = getPaymentProgress(state, order);
  const parcels = getParcels(state.ledger, order.id).map(({ sentAt: at }) => at);
  const toSend = order.lines.filter((line) => needsParcel(state, line));
  const isAllSent =
    payment.paidAt !== undefined &&
    toSend.every(
      (line) => countSent(state, order, line) + countReturned(state, order, line) >= line.quantity,
    );
  const sentAt = parcels.length ? Math.min(...parcels) : toSend.length ? undefined : payment.paidAt;
  const lastSentAt = parcels.length ? Math.max(...parcels) : payment.paidAt;
  const receivedBy =
    isAllSent && lastSentAt
      ? lastSentAt + AUTO_CONFIRM_AFTER + (order.timestamps.extended ? RECEIPT_EXTENSION : 0)
      : undefined;
  const receivedAt = order.timestamps.confirmed ?? getIfPast(receivedBy, now);
  return {
    ...payment,
    sentAt,
    isAllSent,
    autoConfirmAt: receivedBy,
    receivedAt,
    settledAt: receivedAt && getSettlementTime(state, order, receivedAt),
  };
}

function getSettlementTime(state: BackendState, order: Order, receivedAt: number) {
  const requests = getAfterSales(state.ledger, order.id);
  if (requests.some(isAfterSaleOpen)) return undefined;
  const ends = requests.map(({ times }) => Math.max(0, ...Object.values(times)));
  return getIfPast(Math.max(receivedAt + AFTER_SALES_PERIOD, ...ends), state.now());
}

/** How many pieces of a line have been returned and refunded. Gifts and services are returned with their item. */
export function countReturned(state: BackendState, order: Order, line: OrderLine): number {
  const goods = order.lines.find(({ id }) => id === line.parentLineId);
  if (goods) return Math.floor((line.quantity * countReturned(state, order, goods)) / goods.quantity);
  return getAfterSales(state.ledger, order.id)
    .filter(({ times }) => times.refundedAt !== undefined)
    .reduce((sum, { quantities }) => sum + (quantities[line.id] ?? 0), 0);
}

/** Whether the order expired or was cancelled before it was paid. */
export const isClosedUnpaid = (
  state: BackendState,
  order: Order,
  progress = getOrderProgress(state, order),
) => Boolean(order.timestamps.cancelled || order.timestamps.closed || progress.expiredAt);
