import type { MallState } from '../../state';
import type { Line, Order } from './order';
import { isVoid, piecesBack } from './progress';

/** What stands of the orders placed since the mall opened: the seeded stock has counted the earlier ones. */
export function standingLines(state: MallState): { order: Order; line: Line; quantity: number }[] {
  return state.book.orders
    .filter((order) => order.at >= state.startedAt && !isVoid(state, order))
    .flatMap((order) =>
      order.lines.map((line) => ({ order, line, quantity: line.quantity - piecesBack(state, order, line) })),
    );
}

export const piecesTaken = (state: MallState, isCounted: (line: Line, order: Order) => boolean) =>
  standingLines(state)
    .filter(({ order, line }) => isCounted(line, order))
    .reduce((sum, { quantity }) => sum + quantity, 0);
