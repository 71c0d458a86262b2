import type { BackendState } from '../../state';
import type { Order, OrderLine } from './order';
import { countReturned, isClosedUnpaid } from './progress';

/**
 * The ordered quantities that reduce the stock, without returns and cancelled orders. Seed orders are left out, because
 * the initial stock already takes them into account.
 */
export function getActiveLines(state: BackendState): { order: Order; line: OrderLine; quantity: number }[] {
  return state.ledger.orders
    .filter((order) => order.placedAt >= state.startedAt && !isClosedUnpaid(state, order))
    .flatMap((order) =>
      order.lines.map((line) => ({
        order,
        line,
        quantity: line.quantity - countReturned(state, order, line),
      })),
    );
}

export const countOrdered = (state: BackendState, isCounted: (line: OrderLine, order: Order) => boolean) =>
  getActiveLines(state)
    .filter(({ order, line }) => isCounted(line, order))
    .reduce((sum, { quantity }) => sum + quantity, 0);
