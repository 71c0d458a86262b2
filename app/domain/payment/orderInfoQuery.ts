import { yuanToFen } from 'app/core/format/money';
import type { CashierParams, PaymentReturn } from '../payment';

/** The query for what the cashier's orders cost. A web payment page reports the payment in its URL when it returns. */
export function orderInfoQuery(params: CashierParams & PaymentReturn): CashierParams {
  const { orderIds, promotionId, stage, stageName, fee, trade_status, total_fee, body = '' } = params;
  const query = { orderIds, promotionId, stage, stageName, fee };
  return trade_status ? { ...query, fee: yuanToFen(total_fee), orderIds: [body] } : query;
}
