import { hasPaidStage } from 'app/domain/order/payment';
import type { CashierParams } from 'app/domain/payment';
import { parseOrderIds } from 'app/domain/payment/orderIds';
import { getOrderDetail } from 'app/services/order';

/** What the orders themselves say, where nothing is known of their payment. */
export async function arePaid(orderIds: CashierParams['orderIds'], stage?: CashierParams['stage']) {
  const orders = await Promise.all(parseOrderIds(orderIds).map(getOrderDetail));
  return orders.every((order) => hasPaidStage(order, stage));
}
