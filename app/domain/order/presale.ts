import { formatDate } from 'app/core/format/date';
import type { Fen } from 'app/core/format/money';
import { isTrue, parseJson } from 'app/core/parse';
import { OrderStatus, type ShopOrderDetail } from 'app/domain/order';
import { isPaid } from './status';

const ENDED: number[] = [
  OrderStatus.cancelled,
  OrderStatus.closed,
  OrderStatus.refundAsked,
  OrderStatus.refunded,
  OrderStatus.afterSaleAsked,
  OrderStatus.returned,
  OrderStatus.expired,
  OrderStatus.deleted,
];

export interface FinalPaymentTimes {
  finalPaymentStartAt?: number;
  finalPaymentEndAt?: number;
}

/** From when or until when a presale's rest is to be paid; empty when there is nothing to wait for. */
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
  const [time, then] = isTrue(isFinalPay)
    ? [times.finalPaymentEndAt, '前支付尾款']
    : [times.finalPaymentStartAt, '开始支付尾款'];
  const text = formatDate(time, 'M月D日 h:m:s');
  return text && text + then;
}

/** What an order costs its buyer. */
export const getFeeToPay = ({ shopOrder, dispatchedGlobalDiscount }: ShopOrderDetail): Fen =>
  shopOrder.fee - (dispatchedGlobalDiscount ?? 0);

/** What is left to pay of a presale after its deposit. */
export const getFinnaleFee = (order: ShopOrderDetail): Fen =>
  getFeeToPay(order) - (order.shopOrder.depositFee ?? 0);
