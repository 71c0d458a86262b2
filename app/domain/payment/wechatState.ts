import { parseJson } from 'app/core/parse';
import type { CashierParams } from '../payment';
import { parseOrderIds } from './orderIds';

/** WeChat's limit for the `state` param, which can contain only letters and digits. */
const MAX_LENGTH = 128;
const SEPARATOR = 'o';

/**
 * Encodes the order IDs for WeChat's `state` param. IDs that don't fit are dropped, because the pending payment stored
 * on the device has all of them.
 */
export function encodeWechatState(orderIds: CashierParams['orderIds']): string {
  const ids = parseOrderIds(orderIds).join(SEPARATOR);
  return ids.length <= MAX_LENGTH ? ids : ids.slice(0, ids.lastIndexOf(SEPARATOR, MAX_LENGTH));
}

/** Decodes WeChat's `state` param. Earlier versions sent all cashier params as JSON. */
export const decodeWechatState = (state: string): Partial<CashierParams> =>
  state.startsWith('{') ? parseJson(state, {}) : { orderIds: state.match(/\d+/g) ?? [] };
