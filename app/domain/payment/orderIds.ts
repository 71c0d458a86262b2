import type { Id } from 'app/core/id';
import { parseJson } from 'app/core/parse';

type OrderIds = readonly Id[] | string | undefined;

/** Returns the orders to pay as an array. In links they are a JSON string. */
export function parseOrderIds(orderIds: OrderIds): readonly Id[] {
  const ids = typeof orderIds === 'string' ? parseJson<Id | Id[]>(orderIds) : orderIds;
  return ids === undefined ? [] : [ids].flat();
}

/** Whether both contain the same orders. Returns false if there are none. */
export function areSameOrders(some: OrderIds, others: OrderIds): boolean {
  const ids = parseOrderIds(some);
  return ids.length > 0 && String(ids) === String(parseOrderIds(others));
}

/** Joins order IDs for display, and for the requests of card payments. */
export const joinOrderIds = (orderIds: OrderIds): string => parseOrderIds(orderIds).join('、');
