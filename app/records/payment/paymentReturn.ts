import { parseJson } from 'app/core/parse';
import type { CashierParams, PaymentReturn, PaymentTrip } from '../payment';

type Texts = Partial<CashierParams> & PaymentReturn & Pick<PaymentTrip, 'code'>;

/**
 * What the cashier is opened with when a page outside the mall leads back to it. Anyone can write such an address, so its
 * word for the payment, and the sum, count for nothing.
 */
export function paymentReturn({
  trade_status,
  total_fee: _,
  body = '',
  wechatpayh5,
  code,
  state,
  orderIds = [],
  ...params
}: Texts): CashierParams & PaymentTrip {
  if (code && state) return { orderIds: [], ...parseJson<Partial<CashierParams>>(state, {}), code };
  if (trade_status)
    return { ...params, orderIds: [body], unproven: trade_status === 'TRADE_SUCCESS' ? 'no-state' : 'fail' };
  return { ...params, orderIds, ...(wechatpayh5 && { unproven: 'no-state' }) };
}
