import { yuanToFen } from 'app/core/format/money';
import type { CashierParams, PaymentReturn } from '../payment';

/**
 * Params for requesting the price of the orders. After a redirect from a web payment page, the order ID and amount are
 * in other URL params.
 */
export function orderInfoQuery(params: CashierParams & PaymentReturn): CashierParams {
  const { orderIds, promotionId, stage, stageName, fee, trade_status, total_fee, body = '' } = params;
  const query = { orderIds, promotionId, stage, stageName, fee };
  return trade_status ? { ...query, fee: yuanToFen(total_fee), orderIds: [body] } : query;
}
