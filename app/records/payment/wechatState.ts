import { parseJson } from 'app/core/parse';
import type { CashierParams } from '../payment';
import { orderIdsOf } from './orderIds';

/** WeChat hands back letters and digits alone, and no more than these. */
const LENGTH = 128;
const BETWEEN = 'o';

/** The orders that are paid, as far as there is room: the payment that was kept for some of them knows them all. */
export function writeState(orderIds: CashierParams['orderIds']): string {
  const ids = orderIdsOf(orderIds).join(BETWEEN);
  return ids.length <= LENGTH ? ids : ids.slice(0, ids.lastIndexOf(BETWEEN, LENGTH));
}

/** Older pages wrote all that the cashier was opened with, as JSON. */
export const readState = (state: string): Partial<CashierParams> =>
  state.startsWith('{') ? parseJson(state, {}) : { orderIds: state.match(/\d+/g) ?? [] };
