/*
 * Derives the status of an order and of its lines from payments, parcels, reviews and refund
 * requests, so no status is stored that could become outdated. `getOrderStatus` first finds the
 * status without requests, adapts it to each line and then lets the line's newest request override
 * it. The result goes back up to the order only if requests cover all of its lines completely.
 */
import { OrderStatus } from 'app/domain/order';
import type { BackendState } from '../../state';
import type { AfterSale } from '../afterSales/afterSale';
import { type AfterSaleStage, getAfterSaleStage, isAfterSaleOpen } from '../afterSales/afterSaleStage';
import { getRemaindersAt } from '../afterSales/refundable';
import { findSku } from '../catalog/catalog';
import { getAfterSales, getParcels } from '../ledger';
import { isReviewed } from './findReview';
import type { Order, OrderLine } from './order';
import { getItemKind, getOrderProgress, type OrderProgress } from './progress';

/**
 * `status` is shown to users. `baseStatus` decides on tabs and permissions; it ignores rejected refund requests.
 */
export interface StatusInfo {
  status: number;
  baseStatus: number;
}

interface LineStatusInfo extends StatusInfo {
  /** Whether a request covers everything that is left of the line. */
  isWhole?: boolean;
}

export interface OrderStatusInfo extends StatusInfo {
  progress: OrderProgress;
  /**
   * Keyed by line ID, with an entry for each line of the order, including gifts and services.
   */
  lines: Map<number, LineStatusInfo>;
}

const { refundRequested, refundAgreed, refundRejected, refunded, afterSaleRequested } = OrderStatus;
const { returnAgreed, returnRejected, returned, goodsAccepted, goodsRejected } = OrderStatus;

/**
 * Withdrawn requests have no status of their own, because they are filtered out before the lookup.
 */
type StatusByStage = Record<Exclude<AfterSaleStage, 'withdrawn'>, number>;

/** The order status for each stage of a refund request, by the type of the request. */
const STATUS_BY_STAGE: Record<AfterSale['type'], StatusByStage> = {
  1: {
    requested: refundRequested,
    agreed: refundAgreed,
    accepted: refundAgreed,
    rejected: refundRejected,
    goodsRejected: refundRejected,
    refunded,
  },
  2: {
    requested: afterSaleRequested,
    agreed: refundAgreed,
    accepted: refundAgreed,
    rejected: refundRejected,
    goodsRejected: refundRejected,
    refunded,
  },
  3: {
    requested: afterSaleRequested,
    agreed: returnAgreed,
    accepted: goodsAccepted,
    rejected: returnRejected,
    goodsRejected,
    refunded: returned,
  },
};

const REJECTED: number[] = [refundRejected, returnRejected, goodsRejected];

const getLastStepTime = ({ requestedAt: at, times }: AfterSale) => Math.max(at, ...Object.values(times));

/** The status that the order would have without refund requests. */
function getProgressStatus(state: BackendState, order: Order, progress: OrderProgress): number {
  // The order of these checks matters, as several can apply at once: a deleted order may also be
  // cancelled, and a received one has been sent. An order whose payment isn't confirmed yet stays
  // unpaid here, but doesn't expire.
  const { timestamps } = order;
  if (timestamps.deleted) return OrderStatus.deleted;
  if (timestamps.cancelled) return OrderStatus.cancelled;
  if (timestamps.closed) return OrderStatus.closed;
  if (progress.expiredAt) return OrderStatus.expired;
  if (!progress.paidAt) return OrderStatus.unpaid;
  if (progress.receivedAt) {
    const goods = order.lines.filter(({ parentLineId }) => !parentLineId);
    return goods.every((line) => isReviewed(state, line)) ? OrderStatus.reviewed : OrderStatus.received;
  }
  // One parcel is enough for `sent`. Orders with nothing to ship count as sent from the time of
  // payment.
  return progress.sentAt ? OrderStatus.sent : OrderStatus.paid;
}

/** In a partly shipped order, lines that haven't been shipped yet are still only paid. */
function getLineProgressStatus(state: BackendState, order: Order, line: OrderLine, status: number): number {
  // `reviewed` exists only for whole orders.
  if (status === OrderStatus.reviewed) return OrderStatus.received;
  if (status !== OrderStatus.sent) return status;
  const kind = getItemKind(findSku(state.catalog, line.skuId).goods);
  const isOnItsWay = getParcels(state.ledger, order.id).some(({ quantities }) => quantities[line.id]);
  // Services, card codes and pledges never get a parcel, so they keep the status of the order.
  return kind || isOnItsWay ? status : OrderStatus.paid;
}

/**
 * The newest refund request decides on the line's status. A completed refund of only a part leaves the previous
 * status.
 */
function getLineStatus(
  state: BackendState,
  order: Order,
  line: OrderLine,
  previous: number,
  progress: OrderProgress,
): LineStatusInfo {
  // Gifts and services share the request of their item, so they are looked up by the item's line
  // ID.
  const goodsId = line.parentLineId ?? line.id;
  // Newest means the latest step, not the latest request: an older request that was answered today
  // comes before one made yesterday.
  const request = getAfterSales(state.ledger, order.id)
    .filter((one) => goodsId in one.quantities && getAfterSaleStage(one) !== 'withdrawn')
    .sort((one, other) => getLastStepTime(other) - getLastStepTime(one))[0];
  const stage = request && getAfterSaleStage(request);
  if (!stage || stage === 'withdrawn') return { status: previous, baseStatus: previous };
  const status = STATUS_BY_STAGE[request.type][stage];
  const remaining = getRemaindersAt(state, order).get(goodsId) ?? { quantity: 0, fee: 0 };
  if (stage === 'refunded') {
    // Type 2 is measured in money, the other types in pieces. If 2 pieces remain after a return,
    // the line keeps its previous status.
    const isGone = !(request.type === 2 ? remaining.fee : remaining.quantity);
    return isGone
      ? { status, baseStatus: status, isWhole: true }
      : { status: previous, baseStatus: previous };
  }
  // A request for 2 pieces while 3 remain doesn't cover the line, so it can't change the status of
  // the order.
  const isWhole =
    request.type === 2 ? request.fee >= remaining.fee : request.quantities[goodsId] >= remaining.quantity;
  if (isAfterSaleOpen(request)) return { status, baseStatus: status, isWhole };
  // A request that is neither open nor refunded stays visible until the order moves on. If it was
  // rejected on Monday and the first parcel left on Tuesday, the line shows its previous status
  // again.
  const hasProgressed = Math.max(progress.sentAt ?? 0, progress.receivedAt ?? 0) > getLastStepTime(request);
  return hasProgressed
    ? { status: previous, baseStatus: previous }
    : { status, baseStatus: previous, isWhole };
}

export function getOrderStatus(state: BackendState, order: Order): OrderStatusInfo {
  const progress = getOrderProgress(state, order);
  const previous = getProgressStatus(state, order, progress);
  // A negative status applies to all lines unchanged, and their refund requests are ignored.
  const lines = new Map(
    order.lines.map((line): [number, LineStatusInfo] => [
      line.id,
      previous < 0
        ? { status: previous, baseStatus: previous }
        : getLineStatus(state, order, line, getLineProgressStatus(state, order, line, previous), progress),
    ]),
  );
  const lineStatuses = [...lines.values()];
  const isWholeOrder = previous >= 0 && lineStatuses.every(({ isWhole }) => isWhole);
  // If all lines are covered, the first one decides, even if the others are at different stages.
  const { status } = isWholeOrder ? lineStatuses[0] : { status: previous };
  // A rejected request for the whole order is shown in `status`, but the base status stays as it
  // was, so the buyer can still confirm the receipt, for example.
  return {
    status,
    baseStatus: isWholeOrder && !REJECTED.includes(status) ? status : previous,
    progress,
    lines,
  };
}
