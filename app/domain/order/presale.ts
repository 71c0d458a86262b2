import { formatDate } from 'app/core/format/date';
import type { Fen } from 'app/core/format/money';
import { isTrue, parseJson } from 'app/core/parse';
import { OrderStatus, type ShopOrderDetail } from 'app/domain/order';
import { isPaid } from './status';

const ENDED: number[] = [
  OrderStatus.cancelled,
  OrderStatus.closed,
  OrderStatus.refundRequested,
  OrderStatus.refunded,
  OrderStatus.afterSaleRequested,
  OrderStatus.returned,
  OrderStatus.expired,
  OrderStatus.deleted,
];

export interface FinalPaymentTimes {
  finalPaymentStartAt?: number;
  finalPaymentEndAt?: number;
}

/** Start or end of the final payment, such as "11月01日 20:00:00开始支付尾款". Empty if no final payment is due. */
export function getFinnalStatus(order: ShopOrderDetail): string {
  const {
    shopOrder,
    isPresale,
    isFinalPay,
    payments: [deposit, finalPayment] = [],
    preSalePromotion,
  } = order;
  if (!isTrue(isPresale) || ENDED.includes(shopOrder.status) || !isPaid(deposit) || isPaid(finalPayment))
    return '';
  const times = parseJson<FinalPaymentTimes>(preSalePromotion?.behaviorParams?.skuWithPresaleTimeInfo, {});
  const [time, suffix] = isTrue(isFinalPay)
    ? [times.finalPaymentEndAt, '前支付尾款']
    : [times.finalPaymentStartAt, '开始支付尾款'];
  const text = formatDate(time, 'M月D日 h:m:s');
  return text && text + suffix;
}

/** Total amount that the buyer has to pay, after all discounts. */
export const getFeeToPay = ({ shopOrder, dispatchedGlobalDiscount }: ShopOrderDetail): Fen =>
  shopOrder.fee - (dispatchedGlobalDiscount ?? 0);

/** The final payment of a presale: what remains after the deposit. */
export const getFinnaleFee = (order: ShopOrderDetail): Fen =>
  getFeeToPay(order) - (order.shopOrder.depositFee ?? 0);
