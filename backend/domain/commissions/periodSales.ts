import type { BackendState } from '../../state';
import { getLineFee, getRemaindersAt } from '../afterSales/refundable';
import { getPeriodEnd, toMonth } from '../months';
import type { Order, OrderLine } from '../orders/order';
import { getOrderProgress } from '../orders/progress';

export interface SoldLine {
  line: OrderLine;
  quantity: number;
  fee: number;
}

/**
 * The lines that count as sales of a month or a year: those that were paid in it, without refunds until its end. Later
 * refunds change nothing.
 */
export function getSoldLines(state: BackendState, order: Order, period: string): SoldLine[] {
  const { paidAt } = getOrderProgress(state, order);
  if (!paidAt || !toMonth(paidAt).startsWith(period)) return [];
  const remaining = getRemaindersAt(state, order, getPeriodEnd(period) - 1);
  return order.lines.flatMap((line) => {
    const pieces = remaining.get(line.parentLineId ?? line.id)?.quantity;
    const fee = getLineFee(order, line, remaining);
    const quantity = (!line.parentLineId && pieces) || line.quantity;
    return pieces || fee ? { line, quantity, fee } : [];
  });
}

export const sumFees = (lines: SoldLine[]) => lines.reduce((sum, { fee }) => sum + fee, 0);

/** The sales of an order in a month or a year, in fen. */
export const getSalesFee = (
  state: BackendState,
  order: Order,
  period: string,
  isCounted = (_: OrderLine) => true,
) => sumFees(getSoldLines(state, order, period).filter(({ line }) => isCounted(line)));
