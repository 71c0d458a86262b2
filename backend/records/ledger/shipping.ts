/*
 * Works out what of an order can still be sent and books it as parcels. Shipping rests on unsent,
 * which counts afresh from the order's lines, requests and parcels on each call, so a parcel
 * pushed to the book lowers the next answer. shipLine checks the seller's right, picks the pieces
 * and leaves the remaining checks and the booking to shipOrder.
 */
import { HttpError } from '../../httpError';
import type { MallState } from '../../state';
import { afterSalesOf, nextId, parcelsOf } from './book';
import type { Line, Order } from './order';
import type { Parcel, Pieces } from './parcel';
import { isSent, piecesBack, progressOf } from './progress';
import { stageOf } from './request';
import { assertAllowed, lineRights } from './rights';

const PARCEL_IDS = 600_001;

const refuse = (message: string): never => {
  throw new HttpError(400, message);
};

/** The warehouse has begun to pack. */
export function pick(state: MallState, order: Order) {
  // A second call keeps the time of the first.
  order.done.picked ??= state.now();
}

export type Waybill = Partial<Pick<Parcel, 'carrier' | 'number' | 'remark'>>;

/** Sends pieces of some lines, or all that is left. */
export function shipOrder(
  state: MallState,
  order: Order,
  pieces = unsent(state, order),
  waybill: Waybill = {},
): Parcel {
  if (!progressOf(state, order).paidAt) refuse('订单尚未付款，不能发货');
  const left = unsent(state, order);
  const asked = Object.entries(pieces).filter(([, quantity]) => quantity > 0);
  // A line that is missing from left counts as 0, so an unknown id, or one that is held back, is
  // refused like too large a quantity.
  if (!asked.length || asked.some(([id, quantity]) => quantity > (left[Number(id)] ?? 0)))
    refuse('没有可发货的商品');
  const parcel: Parcel = {
    id: nextId(state.book.parcels, PARCEL_IDS),
    orderId: order.id,
    at: state.now(),
    pieces: Object.fromEntries(asked),
    ...waybill,
  };
  state.book.parcels.push(parcel);
  return parcel;
}

function unsent(state: MallState, order: Order): Pieces {
  const parcels = parcelsOf(state.book, order.id);
  const asked = afterSalesOf(state.book, order.id).filter(
    (one) => stageOf(one) === 'asked' && one.type === 1,
  );
  // Of 5 pieces with 1 gone back and 2 in parcels, 2 are left. An open request of type 1 that
  // names the line, or the line a gift belongs to, holds back all of them.
  const left = (line: Line) =>
    asked.some(({ pieces }) => (line.belongsTo ?? line.id) in pieces)
      ? 0
      : line.quantity -
        piecesBack(state, order, line) -
        parcels.reduce((sum, { pieces }) => sum + (pieces[line.id] ?? 0), 0);
  return Object.fromEntries(
    order.lines.filter((line) => isSent(state, line) && left(line) > 0).map((line) => [line.id, left(line)]),
  );
}

/** The store sends a line with the gifts that go with it. */
export function shipLine(state: MallState, order: Order, line: Line) {
  assertAllowed(lineRights(state, order, line), 'ship', 'seller');
  const left = unsent(state, order);
  const together = order.lines.filter(
    ({ id, belongsTo }) => (id === line.id || belongsTo === line.id) && left[id],
  );
  // With nothing left this passes an empty object, not undefined, so shipOrder refuses instead of
  // falling back to the whole order.
  shipOrder(state, order, Object.fromEntries(together.map(({ id }) => [id, left[id]])));
}
