import type { MallState } from '../../state';
import { endOf, monthOf } from '../months';
import type { Line, Order } from './order';
import { progressOf } from './progress';
import { keptOf, ownPartOf } from './refundable';

/** What was paid for an order in a month or a year, less what was paid back by the end of it. */
export function soldIn(state: MallState, order: Order, period: string, isCounted = (_: Line) => true) {
  const { paidAt } = progressOf(state, order);
  if (!paidAt || !monthOf(paidAt).startsWith(period)) return 0;
  const kept = keptOf(state, order, endOf(period) - 1);
  return order.lines.filter(isCounted).reduce((sum, line) => sum + ownPartOf(order, line, kept), 0);
}
