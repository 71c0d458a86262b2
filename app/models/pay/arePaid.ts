import { hasPaid } from 'app/records/order/payment';
import type { CashierParams } from 'app/records/payment';
import { orderIdsOf } from 'app/records/payment/orderIds';
import { getOrderDetail } from 'app/services/order';

/** What the orders themselves say, where nothing is known of their payment. */
export const arePaid = async (orderIds: CashierParams['orderIds']) =>
  (await Promise.all(orderIdsOf(orderIds).map(getOrderDetail))).every(hasPaid);
