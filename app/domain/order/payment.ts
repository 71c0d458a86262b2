import { isTrue } from 'app/core/parse';
import { OrderStatus, type ShopOrderDetail } from 'app/domain/order';
import type { CashierParams } from 'app/domain/payment';
import { getFeeToPay, getFinnaleFee } from './presale';
import { isPaid } from './status';

type Payment = CashierParams & { fee: number };

/** Cashier params for paying an order, or the deposit of a presale. */
export function getFirstPayment(order: ShopOrderDetail): Payment {
  const { id, type: orderType, depositFee } = order.shopOrder;
  const amount = isTrue(order.isPresale) ? { fee: depositFee, stage: 1 } : { fee: getFeeToPay(order) };
  return { orderIds: [id], orderType, promotionId: order.globalPromotionId, ...amount };
}

/** Cashier params for the final payment of a presale. */
export function getFinalPayment(order: ShopOrderDetail): Payment {
  const { id, type: orderType } = order.shopOrder;
  return { orderIds: [id], orderType, fee: getFinnaleFee(order), stage: 2 };
}

/** Whether the server has received the last payment that was due. */
export function hasPaid({ shopOrder, payment, payments = [], ...order }: ShopOrderDetail): boolean {
  const isDue = isTrue(order.isPresale)
    ? isTrue(order.isDepositPay) || isTrue(order.isFinalPay)
    : shopOrder.status === OrderStatus.unpaid;
  return !isDue && [payment, ...payments].some(isPaid);
}

/**
 * Whether the final payment of a presale (`stage` 2), or otherwise the last payment that was due, has been received.
 */
export const hasPaidStage = (order: ShopOrderDetail, stage?: CashierParams['stage']): boolean =>
  hasPaid(order) && (Number(stage) !== 2 || isPaid(order.payments?.[1]));

/** Cashier params for paying several orders together. */
export function combinePayments(orders: ShopOrderDetail[]): Omit<CashierParams, 'orderIds'> {
  const payments = orders.map((order) =>
    isTrue(order.isFinalPay) ? getFinalPayment(order) : getFirstPayment(order),
  );
  const { orderIds: _, ...payment } = payments.find(({ orderType }) => orderType !== 1) ?? payments[0];
  return { ...payment, fee: payments.reduce((sum, { fee }) => sum + fee, 0) };
}
