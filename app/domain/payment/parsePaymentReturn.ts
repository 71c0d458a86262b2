import type { CashierParams, PaymentRedirectParams, PaymentReturn } from 'app/domain/payment';
import { decodeWechatState } from './wechatState';

type PaymentReturnTexts = Partial<CashierParams> & PaymentReturn & Pick<PaymentRedirectParams, 'code'>;

/** Whatever else an address says goes no further. */
const pickCashierParams = ({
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
export function parsePaymentReturn({
  trade_status,
  body = '',
  wechatpayh5,
  code,
  state,
  ...params
}: PaymentReturnTexts): CashierParams & PaymentRedirectParams {
  if (code && state) return { ...pickCashierParams(decodeWechatState(state)), code };
  if (trade_status) {
    const claimedResult = trade_status === 'TRADE_SUCCESS' ? 'no-state' : 'fail';
    return { ...pickCashierParams(params), orderIds: [body], claimedResult };
  }
  return { ...pickCashierParams(params), ...(wechatpayh5 && { claimedResult: 'no-state' }) };
}
