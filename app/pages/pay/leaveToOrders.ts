import type { Id } from 'app/core/id';
import { type ResetAction, resetTo } from 'app/core/navigation/actions';

const TAB_INDEXES = { all: '0', unpaid: '1', paid: '2' };
export type OrderTab = keyof typeof TAB_INDEXES;

const getOrderList = (tab: OrderTab) => ({
  routeName: 'OrderList' as const,
  params: { activeTabIndex: TAB_INDEXES[tab], backRoute: { routeName: 'Home' as const } },
});

/** Replaces all screens with the order list. Back opens the home screen. */
export const leaveToOrders = (tab: 'all' | 'unpaid'): ResetAction => resetTo(getOrderList(tab));

/** Replaces all screens with an order. Back opens the order list, and then the home screen. */
export const leaveToOrder = (orderId: Id, tab: OrderTab): ResetAction =>
  resetTo({ routeName: 'OrderDetail', params: { orderId, backRoute: getOrderList(tab) } });
