import type { BackendState } from '../../state';
import { splitAmount } from '../checkout/splitAmount';
import { getAfterSales } from '../ledger';
import { getPaidFee } from '../orders/amounts';
import type { Order, OrderLine } from '../orders/order';
import type { AfterSale } from './afterSale';
import { getAfterSaleStage } from './afterSaleStage';

/** What is left of a line: its pieces, and what they and all that belongs to them were paid with. */
export interface Remainder {
  quantity: number;
  fee: number;
}

const NO_REMAINDER: Remainder = { quantity: 0, fee: 0 };

/** Requests that took something back or still may. */
const isCounted = (request: AfterSale) =>
  !['withdrawn', 'refused', 'goodsRefused'].includes(getAfterSaleStage(request));

/** What stands of each line of goods beside these requests; services and gifts go with their goods. */
export function getRemaindersAfter(order: Order, requests: AfterSale[]): Map<number, Remainder> {
  const paid = ({ id }: OrderLine) =>
    order.lines
      .filter((line) => line.id === id || line.parentLineId === id)
      .reduce((sum, line) => sum + getPaidFee(line), 0);
  const remainders = new Map(
    order.lines
      .filter(({ parentLineId }) => !parentLineId)
      .map((line): [number, Remainder] => [line.id, { quantity: line.quantity, fee: paid(line) }]),
  );
  for (const { quantities, fee } of requests) {
    const taken = Object.keys(quantities).map(Number);
    const parts = splitAmount(
      fee,
      taken.map((id) => remainders.get(id)?.fee ?? 0),
    );
    for (const [index, id] of taken.entries()) {
      const rest = remainders.get(id) ?? NO_REMAINDER;
      remainders.set(id, { quantity: rest.quantity - quantities[id], fee: rest.fee - parts[index] });
    }
  }
  return remainders;
}

/** What a line itself cost of what is left of its goods with all that belongs to them. */
export function getLineFee(order: Order, line: OrderLine, remainders: Map<number, Remainder>): number {
  const goodsId = line.parentLineId ?? line.id;
  const paid = order.lines
    .filter(({ id, parentLineId }) => (parentLineId ?? id) === goodsId)
    .reduce((sum, one) => sum + getPaidFee(one), 0);
  return paid ? Math.floor(((remainders.get(goodsId)?.fee ?? 0) * getPaidFee(line)) / paid) : 0;
}

const sortByTime = (state: BackendState, order: Order) =>
  [...getAfterSales(state.ledger, order.id)].sort((one, other) => one.requestedAt - other.requestedAt);

/** What can still be asked for. */
export const getRefundable = (state: BackendState, order: Order) =>
  getRemaindersAfter(order, sortByTime(state, order).filter(isCounted));

/** What the buyer keeps, or kept at an earlier moment: only what was really paid back is gone. */
export const getKept = (state: BackendState, order: Order, at = state.now()) =>
  getRemaindersAfter(
    order,
    sortByTime(state, order).filter(
      ({ times: { refundedAt } }) => refundedAt !== undefined && refundedAt <= at,
    ),
  );

/** What the buyer keeps before a request is paid back, and after it. */
export function getRemaindersBeforeAndAfter(state: BackendState, order: Order, request: AfterSale) {
  const previous = sortByTime(state, order).filter(
    (one) => one !== request && one.times.refundedAt !== undefined && one.requestedAt < request.requestedAt,
  );
  return {
    before: getRemaindersAfter(order, previous),
    after: getRemaindersAfter(order, [...previous, request]),
  };
}

/** The most that so many pieces of a line give back. */
export const getMaxRefund = ({ quantity, fee }: Remainder, pieces: number) =>
  quantity ? Math.floor((fee * Math.min(pieces, quantity)) / quantity) : fee;
