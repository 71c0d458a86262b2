import type { BackendState } from '../../state';
import type { Order, OrderLine } from './order';
import { countReturned, isClosedUnpaid } from './progress';

/** What stands of the orders placed since the mall opened: the seeded stock has counted the earlier ones. */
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
