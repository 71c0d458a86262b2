import type { CashierParams, PaymentRedirectParams, PaymentReturn } from 'app/records/payment';
import { readState } from './wechatState';

type Texts = Partial<CashierParams> & PaymentReturn & Pick<PaymentRedirectParams, 'code'>;

/** Whatever else an address says goes no further. */
const cashierParams = ({
  orderIds = [],
  fee,
  orderType,
  promotionId,
  stage,
  stageName,
}: Partial<CashierParams>): CashierParams => ({ orderIds, fee, orderType, promotionId, stage, stageName });

/**
 * What the cashier is opened with when a page outside the mall leads back to it. Anyone can write such an address, so its
 * word for the payment, and the sum, count for nothing.
 */
export function paymentReturn({
  trade_status,
  body = '',
  wechatpayh5,
  code,
  state,
  ...params
}: Texts): CashierParams & PaymentRedirectParams {
  if (code && state) return { ...cashierParams(readState(state)), code };
  if (trade_status) {
    const unproven = trade_status === 'TRADE_SUCCESS' ? 'no-state' : 'fail';
    return { ...cashierParams(params), orderIds: [body], unproven };
  }
  return { ...cashierParams(params), ...(wechatpayh5 && { unproven: 'no-state' }) };
}
