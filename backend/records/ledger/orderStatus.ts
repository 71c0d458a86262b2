/*
 * Works out which status code an order and its lines show, from the facts noted in the book and
 * from after-sale requests. The order's own course is judged first, without requests, and each
 * line then starts from that result and lets its newest request that wasn't withdrawn override it.
 * The lines finally decide the order in turn: only when requests cover what is left of every line
 * does the order take over a request's status. Everything is derived anew on each call and nothing
 * is written to the state.
 */
import { OrderStatus } from 'app/records/order';
import type { MallState } from '../../state';
import { skuById } from '../catalogue';
import type { AfterSale } from './afterSale';
import { afterSalesOf, parcelsOf } from './book';
import type { Line, Order } from './order';
import { itemKindOf, type Progress, progressOf } from './progress';
import { keptOf } from './refundable';
import { isOpen, type Stage, stageOf } from './request';
import { isReviewed } from './reviewed';

/** Where an order or a line stands: the status that is shown, and the one that its tabs and rights follow. */
export interface Standing {
  status: number;
  former: number;
}

interface LineStanding extends Standing {
  /** A request is about all that is left of it. */
  isWhole?: boolean;
}

export interface OrderStanding extends Standing {
  progress: Progress;
  /**
   * Keyed by line id, in the order of the order's lines.
   */
  lines: Map<number, LineStanding>;
}

const { refundAsked, refundAgreed, refundRefused, refunded, afterSaleAsked } = OrderStatus;
const { returnAgreed, returnRefused, returned, goodsAccepted, goodsRefused } = OrderStatus;

/**
 * A withdrawn request has no code, because it leaves the line as if nobody had asked.
 */
type Codes = Record<Exclude<Stage, 'withdrawn'>, number>;

/** What the stages of a request are called on the order, by its type. */
const CODES: Record<AfterSale['type'], Codes> = {
  1: {
    asked: refundAsked,
    agreed: refundAgreed,
    accepted: refundAgreed,
    refused: refundRefused,
    goodsRefused: refundRefused,
    refunded,
  },
  2: {
    asked: afterSaleAsked,
    agreed: refundAgreed,
    accepted: refundAgreed,
    refused: refundRefused,
    goodsRefused: refundRefused,
    refunded,
  },
  3: {
    asked: afterSaleAsked,
    agreed: returnAgreed,
    accepted: goodsAccepted,
    refused: returnRefused,
    goodsRefused,
    refunded: returned,
  },
};

/**
 * After these the order carries on as before, so they are shown without becoming its former
 * status.
 */
const REFUSED: number[] = [refundRefused, returnRefused, goodsRefused];

/**
 * Times a request by its latest step, or by when it was made if no step followed.
 */
const lastStepOf = ({ at, times }: AfterSale) => Math.max(at, ...Object.values(times));

/** What the order came to, requests aside. */
function cameTo(state: MallState, order: Order, progress: Progress): number {
  // The first match wins, so the sequence matters: an order that was cancelled and then deleted
  // counts as deleted, and a received one is never reported as merely sent.
  const { done } = order;
  if (done.deleted) return OrderStatus.deleted;
  if (done.cancelled) return OrderStatus.cancelled;
  if (done.closed) return OrderStatus.closed;
  if (progress.expiredAt) return OrderStatus.expired;
  if (!progress.paidAt) return OrderStatus.unpaid;
  if (progress.receivedAt) {
    // Lines that belong to another line need no review of their own, so they can't hold the order
    // back from being reviewed.
    const goods = order.lines.filter(({ belongsTo }) => !belongsTo);
    return goods.every((line) => isReviewed(state, line)) ? OrderStatus.reviewed : OrderStatus.received;
  }
  return progress.sentAt ? OrderStatus.sent : OrderStatus.paid;
}

/** Of an order on its way, what hasn't left yet is only paid. */
function lineCameTo(state: MallState, order: Order, line: Line, status: number): number {
  // Reviewed is said of the order as a whole; a single line stays at received.
  if (status === OrderStatus.reviewed) return OrderStatus.received;
  if (status !== OrderStatus.sent) return status;
  const kind = itemKindOf(skuById(state.catalogue, line.skuId).goods);
  const isOnItsWay = parcelsOf(state.book, order.id).some(({ pieces }) => pieces[line.id]);
  // A line with a non-zero item kind counts as sent without appearing in any parcel.
  return kind || isOnItsWay ? status : OrderStatus.paid;
}

/** The newest fact counts; what took back only a part leaves the former status. */
function lineStanding(
  state: MallState,
  order: Order,
  line: Line,
  former: number,
  progress: Progress,
): LineStanding {
  // A line that belongs to another has no requests looked up for itself; it shares the fate of the
  // goods it came with.
  const goodsId = line.belongsTo ?? line.id;
  const request = afterSalesOf(state.book, order.id)
    .filter((one) => goodsId in one.pieces && stageOf(one) !== 'withdrawn')
    .sort((one, other) => lastStepOf(other) - lastStepOf(one))[0];
  const stage = request && stageOf(request);
  if (!stage || stage === 'withdrawn') return { status: former, former };
  const status = CODES[request.type][stage];
  const kept = keptOf(state, order).get(goodsId) ?? { quantity: 0, fee: 0 };
  if (stage === 'refunded') {
    // Requests of type 2 are measured in money, the others in pieces. If 2 of 3 pieces are still
    // kept after a refund, the line goes on as before; at 0 it shows the refund.
    const isGone = !(request.type === 2 ? kept.fee : kept.quantity);
    return isGone ? { status, former: status, isWhole: true } : { status: former, former };
  }
  // With 2 pieces kept, a request for 2 is whole and a request for 1 is not.
  const isWhole = request.type === 2 ? request.fee >= kept.fee : request.pieces[goodsId] >= kept.quantity;
  if (isOpen(request)) return { status, former: status, isWhole };
  // If the order was sent or received after the request's last step, that step is old news and the
  // normal course shows again.
  const wentOn = Math.max(progress.sentAt ?? 0, progress.receivedAt ?? 0) > lastStepOf(request);
  return wentOn ? { status: former, former } : { status, former, isWhole };
}

export function standingOf(state: MallState, order: Order): OrderStanding {
  const progress = progressOf(state, order);
  const former = cameTo(state, order, progress);
  const lines = new Map(
    order.lines.map((line): [number, LineStanding] => [
      line.id,
      former < 0
        ? { status: former, former }
        : lineStanding(state, order, line, lineCameTo(state, order, line, former), progress),
    ]),
  );
  const standings = [...lines.values()];
  // Orders with a status below zero are over and ignore requests altogether.
  const isBackWhole = former >= 0 && standings.every(({ isWhole }) => isWhole);
  // When the lines stand at different stages, the first one speaks for the order.
  const { status } = isBackWhole ? standings[0] : { status: former };
  return {
    status,
    former: isBackWhole && !REFUSED.includes(status) ? status : former,
    progress,
    lines,
  };
}
