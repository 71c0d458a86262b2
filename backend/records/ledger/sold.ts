import type { MallState } from '../../state';
import { endOf, monthOf } from '../months';
import type { Line, Order } from './order';
import { progressOf } from './progress';
import { keptOf, ownPartOf } from './refundable';

export interface SoldLine {
  line: Line;
  quantity: number;
  fee: number;
}

/** What was paid for in a month or a year, less what went back by the end of it. */
export function soldLinesIn(state: MallState, order: Order, period: string): SoldLine[] {
  const { paidAt } = progressOf(state, order);
  if (!paidAt || !monthOf(paidAt).startsWith(period)) return [];
  const kept = keptOf(state, order, endOf(period) - 1);
  return order.lines.flatMap((line) => {
    const pieces = kept.get(line.belongsTo ?? line.id)?.quantity;
    const fee = ownPartOf(order, line, kept);
    const quantity = (!line.belongsTo && pieces) || line.quantity;
    return pieces || fee ? { line, quantity, fee } : [];
  });
}

export const feeOfSold = (lines: SoldLine[]) => lines.reduce((sum, { fee }) => sum + fee, 0);

/** What an order brought in a month or a year. */
export const soldIn = (state: MallState, order: Order, period: string, isCounted = (_: Line) => true) =>
  feeOfSold(soldLinesIn(state, order, period).filter(({ line }) => isCounted(line)));
