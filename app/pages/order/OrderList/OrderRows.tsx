import { ListEmpty } from 'app/components/list/ListEmpty';
import { ListView, type PageParams } from 'app/components/list/ListView';
import type { ListViewRef } from 'app/components/list/usePager';
import { OrderListSkeleton } from 'app/components/order/OrderListSkeleton';
import { createStyles } from 'app/components/style/createStyles';
import { type Id, sameId } from 'app/core/id';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useOnRefocus } from 'app/core/navigation/useOnRefocus';
import { useStore } from 'app/core/store/hooks';
import { useStableCallbacks } from 'app/core/useStableCallbacks';
import type { ShopOrderDetail } from 'app/domain/order';
import type { BuyerOperation } from 'app/domain/order/buyerOperations';
import { selectOrder } from 'app/models/order';
import type { OrderListQuery } from 'app/services/order';
import { type ComponentProps, type RefObject, useCallback, useRef, useState } from 'react';
import { isForPartnerShop, payOrder } from '../payOrder';
import { useOnOrderUpdate } from '../useOnOrderUpdate';
import { isOrderOperation, useOrderOperations } from '../useOrderOperations';
import { OrderCard } from './OrderCard';

interface OrderRowsProps {
  query: Pick<OrderListQuery, 'statusStr' | 'orderIdOrItemName'>;
  empty: Pick<ComponentProps<typeof ListEmpty>, 'text' | 'emptyIconType'>;
  /** A page has come. */
  onLoaded?: () => void;
  /** Lets the screen reload the rows. */
  listRef?: RefObject<ListViewRef | null>;
}

const idOf = ({ shopOrder }: ShopOrderDetail) => shopOrder.id;

/** The orders that a query finds. One that changes, here or on another screen, is brought up to date in its place. */
export function OrderRows({ query, empty, onLoaded, listRef }: OrderRowsProps) {
  const { dispatch, getState } = useStore();
  const ownRef = useRef<ListViewRef>(null);
  const list = listRef ?? ownRef;
  const [updates, setUpdates] = useState<readonly ShopOrderDetail[]>([]);

  const load = async ({ pageNo, pageSize: size }: PageParams) => {
    const page = await dispatch({ type: 'order/getOrderList', param: { ...query, pageNo, size } });
    // What has changed since it was asked for is newer.
    if (pageNo === 1) setUpdates((now) => now.filter((order) => !updates.includes(order)));
    onLoaded?.();
    return page;
  };
  /** Answers whether the order is still one of those asked for. */
  const fetchUpdates = async (query: OrderListQuery) => {
    const { data = [] } = await dispatch({ type: 'order/getOrderList', param: query });
    setUpdates((previous) => [...data, ...previous]);
    return data.length > 0;
  };

  /** In place of news that didn't come. */
  const addUpdate = (order: ShopOrderDetail) => setUpdates((previous) => [order, ...previous]);

  const refreshOrder = (id: Id) =>
    fetchUpdates({ id }).catch(() => {
      const cachedOrder = selectOrder(getState(), id);
      if (cachedOrder) addUpdate(cachedOrder);
    });
  useOnOrderUpdate((id) => (id === undefined ? list.current?.refresh() : refreshOrder(id)));
  const openedOrderId = useRef<Id>(undefined);
  useOnRefocus(() => {
    const id = openedOrderId.current;
    openedOrderId.current = undefined;
    return id !== undefined && refreshOrder(id);
  });
  const { isBusy, confirmAndRun } = useOrderOperations(async (order) => {
    try {
      if (!(await fetchUpdates({ ...query, id: idOf(order) }))) await list.current?.refresh();
    } catch {
      addUpdate(order);
    }
  });
  const navigation = useNavigation();
  const leave = (order: ShopOrderDetail) => {
    openedOrderId.current = idOf(order);
  };
  const operate = (order: ShopOrderDetail, { value, route, highLight }: BuyerOperation) => {
    if (isBusy(order) || (highLight && isForPartnerShop(order))) return undefined;
    if (isOrderOperation(value)) return confirmAndRun(order, value);
    leave(order);
    return route === 'SaleService'
      ? navigation.navigate('SaleService', { orderId: idOf(order), operate: 'refundApply', orderType: 1 })
      : route && payOrder(navigation, order, route);
  };
  const cardActions = useStableCallbacks({ onOpenScreen: leave, onOperation: operate });

  const renderRow = useCallback(
    (order: ShopOrderDetail) => <OrderCard order={order} {...cardActions} />,
    [cardActions],
  );
  const applyUpdates = useCallback(
    (rows: readonly ShopOrderDetail[]) =>
      rows.map((row) => updates.find((fresh) => sameId(idOf(fresh), idOf(row))) ?? row),
    [updates],
  );
  return (
    <ListView
      ref={list}
      // Unpaid orders are closed after a while.
      refetchOn="stale"
      onFetch={load}
      renderRow={renderRow}
      canRecycleRows
      handleData={applyUpdates}
      keyExtractor={idOf}
      skeleton={<OrderListSkeleton />}
      renderEmpty={() => <ListEmpty {...empty} />}
      style={styles.list}
    />
  );
}

const styles = createStyles({ list: { flex: 1 } });
