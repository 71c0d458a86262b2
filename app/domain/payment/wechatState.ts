import { parseJson } from 'app/core/parse';
import type { CashierParams } from '../payment';
import { parseOrderIds } from './orderIds';

/** WeChat hands back letters and digits alone, and no more than these. */
const MAX_LENGTH = 128;
const SEPARATOR = 'o';

/** The orders that are paid, as far as there is room: the payment that was kept for some of them knows them all. */
export function encodeWechatState(orderIds: CashierParams['orderIds']): string {
  const ids = parseOrderIds(orderIds).join(SEPARATOR);
  return ids.length <= MAX_LENGTH ? ids : ids.slice(0, ids.lastIndexOf(SEPARATOR, MAX_LENGTH));
}

/** Older pages wrote all that the cashier was opened with, as JSON. */
export const decodeWechatState = (state: string): Partial<CashierParams> =>
  state.startsWith('{') ? parseJson(state, {}) : { orderIds: state.match(/\d+/g) ?? [] };
