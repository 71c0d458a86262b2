import { hasPaid } from 'app/records/order/payment';
import { isPaid } from 'app/records/order/status';
import type { CashierParams } from 'app/records/payment';
import { orderIdsOf } from 'app/records/payment/orderIds';
import { getOrderDetail } from 'app/services/order';

/** What the orders themselves say, where nothing is known of their payment. A deposit says nothing of the rest. */
export async function arePaid(orderIds: CashierParams['orderIds'], stage?: CashierParams['stage']) {
  const orders = await Promise.all(orderIdsOf(orderIds).map(getOrderDetail));
  return orders.every((order) => hasPaid(order) && (Number(stage) !== 2 || isPaid(order.payments?.[1])));
}
