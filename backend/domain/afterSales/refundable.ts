import type { BackendState } from '../../state';
import { splitAmount } from '../checkout/splitAmount';
import { getAfterSales } from '../ledger';
import { getPaidFee } from '../orders/amounts';
import type { Order, OrderLine } from '../orders/order';
import type { AfterSale } from './afterSale';
import { getAfterSaleStage } from './afterSaleStage';

/**
 * The rest of an order line after refunds: the number of pieces, and the amount paid for them, including their
 * services.
 */
export interface Remainder {
  quantity: number;
  fee: number;
}

const NO_REMAINDER: Remainder = { quantity: 0, fee: 0 };

/** Whether the request is completed or still pending, so that its items can't be requested again. */
const isCounted = (request: AfterSale) =>
  !['withdrawn', 'rejected', 'goodsRejected'].includes(getAfterSaleStage(request));

/**
 * Returns what is left of each product line after these requests. Services and gifts have no entry of their own,
 * because they are returned with their product.
 */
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

/**
 * Returns what is left of the amount paid for a single line. `remainders` contains only the sum for a product with its
 * services and gifts, so this splits it in proportion to what each of them cost.
 */
export function getLineFee(order: Order, line: OrderLine, remainders: Map<number, Remainder>): number {
  const goodsId = line.parentLineId ?? line.id;
  const paid = order.lines
    .filter(({ id, parentLineId }) => (parentLineId ?? id) === goodsId)
    .reduce((sum, one) => sum + getPaidFee(one), 0);
  return paid ? Math.floor(((remainders.get(goodsId)?.fee ?? 0) * getPaidFee(line)) / paid) : 0;
}

const sortByTime = (state: BackendState, order: Order) =>
  [...getAfterSales(state.ledger, order.id)].sort((one, other) => one.requestedAt - other.requestedAt);

/** Returns the pieces and amounts for which the buyer can still request a refund. Pending requests reduce them. */
export const getRefundable = (state: BackendState, order: Order) =>
  getRemaindersAfter(order, sortByTime(state, order).filter(isCounted));

/**
 * Returns the pieces and amounts that the buyer keeps at a given time, by default now. Unlike `getRefundable`, it
 * ignores pending requests.
 */
export const getRemaindersAt = (state: BackendState, order: Order, at = state.now()) =>
  getRemaindersAfter(
    order,
    sortByTime(state, order).filter(
      ({ times: { refundedAt } }) => refundedAt !== undefined && refundedAt <= at,
    ),
  );

/**
 * Returns the pieces and amounts that the buyer keeps before and after this refund, to calculate how much the refund
 * changes.
 */
export function getRemaindersBeforeAndAfter(state: BackendState, order: Order, request: AfterSale) {
  const previous = sortByTime(state, order).filter(
    (one) => one !== request && one.times.refundedAt !== undefined && one.requestedAt < request.requestedAt,
  );
  return {
    before: getRemaindersAfter(order, previous),
    after: getRemaindersAfter(order, [...previous, request]),
  };
}

/** The highest refund for this number of pieces. */
export const getMaxRefund = ({ quantity, fee }: Remainder, pieces: number) =>
  quantity ? Math.floor((fee * Math.min(pieces, quantity)) / quantity) : fee;
