import type { Id } from 'app/core/id';
import { type ResetAction, resetTo } from 'app/core/navigation/actions';

/** The list of all orders (0), or of those to be paid (1), in place of all screens; from there it goes home. */
export const leaveToOrders = (activeTabIndex: '0' | '1'): ResetAction =>
  resetTo({ routeName: 'OrderList', params: { activeTabIndex, backRoute: { routeName: 'Home' } } });

/** An order in place of all screens; from there it goes to a tab of the list, and then home. */
export const leaveToOrder = (orderId: Id, activeTabIndex: 0 | 1 | 2): ResetAction => {
  const list = { activeTabIndex, backRoute: { routeName: 'Home' } };
  return resetTo({
    routeName: 'OrderDetail',
    params: { orderId, backRoute: { routeName: 'OrderList', params: list } },
  });
};
