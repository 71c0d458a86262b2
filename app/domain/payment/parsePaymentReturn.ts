import type { CashierParams, PaymentRedirectParams, PaymentReturn } from 'app/domain/payment';
import { decodeWechatState } from './wechatState';

type PaymentReturnTexts = Partial<CashierParams> & PaymentReturn & Pick<PaymentRedirectParams, 'code'>;

/** Drops all other URL params. */
const pickCashierParams = ({
  orderIds = [],
  fee,
  orderType,
  promotionId,
  stage,
  stageName,
}: Partial<CashierParams>): CashierParams => ({ orderIds, fee, orderType, promotionId, stage, stageName });

/**
 * Returns the cashier params after an external payment page has redirected back. Anyone can write such a URL, so even a
 * reported success only means that the result is unknown until the server confirms it.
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
