import type { Id } from 'app/core/id';
import { parseJson } from 'app/core/parse';

type OrderIds = readonly Id[] | string | undefined;

/** The orders that are paid together; links give them as a JSON text. */
export function parseOrderIds(orderIds: OrderIds): readonly Id[] {
  const ids = typeof orderIds === 'string' ? parseJson<Id | Id[]>(orderIds) : orderIds;
  return ids === undefined ? [] : [ids].flat();
}

/** Whether both name the same orders; nothing is the same as no order. */
export function areSameOrders(some: OrderIds, others: OrderIds): boolean {
  const ids = parseOrderIds(some);
  return ids.length > 0 && String(ids) === String(parseOrderIds(others));
}

/** As people read them, and as the card payment's calls want them. */
export const joinOrderIds = (orderIds: OrderIds): string => parseOrderIds(orderIds).join('、');
