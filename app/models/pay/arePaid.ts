import { hasPaidStage } from 'app/domain/order/payment';
import type { CashierParams } from 'app/domain/payment';
import { parseOrderIds } from 'app/domain/payment/orderIds';
import { getOrderDetail } from 'app/services/order';

/** Checks with the server whether all orders are paid. Use this if the result of a payment is unknown. */
export async function arePaid(orderIds: CashierParams['orderIds'], stage?: CashierParams['stage']) {
  const orders = await Promise.all(parseOrderIds(orderIds).map(getOrderDetail));
  return orders.every((order) => hasPaidStage(order, stage));
}
