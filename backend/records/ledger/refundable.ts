import type { MallState } from '../../state';
import type { AfterSale } from './afterSale';
import { paidFeeOf } from './amounts';
import { afterSalesOf } from './book';
import type { Line, Order } from './order';
import { stageOf } from './request';
import { split } from './split';

/** What is left of a line: its pieces, and what they and all that belongs to them were paid with. */
export interface Rest {
  quantity: number;
  fee: number;
}

const NOTHING: Rest = { quantity: 0, fee: 0 };

/** Requests that took something back or still may. */
const counts = (request: AfterSale) => !['withdrawn', 'refused', 'goodsRefused'].includes(stageOf(request));

/** What stands of each line of goods beside these requests; services and gifts go with their goods. */
export function restsAfter(order: Order, requests: AfterSale[]): Map<number, Rest> {
  const paid = ({ id }: Line) =>
    order.lines
      .filter((line) => line.id === id || line.belongsTo === id)
      .reduce((sum, line) => sum + paidFeeOf(line), 0);
  const rests = new Map(
    order.lines
      .filter(({ belongsTo }) => !belongsTo)
      .map((line): [number, Rest] => [line.id, { quantity: line.quantity, fee: paid(line) }]),
  );
  for (const { pieces, fee } of requests) {
    const taken = Object.keys(pieces).map(Number);
    const parts = split(
      fee,
      taken.map((id) => rests.get(id)?.fee ?? 0),
    );
    for (const [index, id] of taken.entries()) {
      const rest = rests.get(id) ?? NOTHING;
      rests.set(id, { quantity: rest.quantity - pieces[id], fee: rest.fee - parts[index] });
    }
  }
  return rests;
}

/** What a line itself cost of what is left of its goods with all that belongs to them. */
export function ownPartOf(order: Order, line: Line, rests: Map<number, Rest>): number {
  const goodsId = line.belongsTo ?? line.id;
  const paid = order.lines
    .filter(({ id, belongsTo }) => (belongsTo ?? id) === goodsId)
    .reduce((sum, one) => sum + paidFeeOf(one), 0);
  return paid ? Math.floor(((rests.get(goodsId)?.fee ?? 0) * paidFeeOf(line)) / paid) : 0;
}

const inTurn = (state: MallState, order: Order) =>
  [...afterSalesOf(state.book, order.id)].sort((one, other) => one.at - other.at);

/** What can still be asked for. */
export const restsOf = (state: MallState, order: Order) =>
  restsAfter(order, inTurn(state, order).filter(counts));

/** What the buyer keeps, or kept at an earlier moment: only what was really paid back is gone. */
export const keptOf = (state: MallState, order: Order, at = state.now()) =>
  restsAfter(
    order,
    inTurn(state, order).filter(({ times: { refundedAt } }) => refundedAt !== undefined && refundedAt <= at),
  );

/** What the buyer keeps before a request is paid back, and after it. */
export function restsAround(state: MallState, order: Order, request: AfterSale) {
  const former = inTurn(state, order).filter(
    (one) => one !== request && one.times.refundedAt !== undefined && one.at < request.at,
  );
  return { before: restsAfter(order, former), after: restsAfter(order, [...former, request]) };
}

/** The most that so many pieces of a line give back. */
export const mostFor = ({ quantity, fee }: Rest, pieces: number) =>
  quantity ? Math.floor((fee * Math.min(pieces, quantity)) / quantity) : fee;
