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
import { payOrder, warnIfForPartnerShop } from '../payOrder';
import { useOnOrderUpdate } from '../useOnOrderUpdate';
import { isOrderOperation, useOrderOperations } from '../useOrderOperations';
import { OrderCard } from './OrderCard';

interface OrderRowsProps {
  query: Pick<OrderListQuery, 'statusStr' | 'orderIdOrItemName'>;
  empty: Pick<ComponentProps<typeof ListEmpty>, 'text' | 'emptyIconType'>;
  /** Called after each page has loaded. */
  onLoaded?: () => void;
  /** Allows the parent to reload the list. */
  listRef?: RefObject<ListViewRef | null>;
}

const idOf = ({ shopOrder }: ShopOrderDetail) => shopOrder.id;

/** Lists the orders that match a query. If an order changes, here or on another screen, only its row is updated. */
export function OrderRows({ query, empty, onLoaded, listRef }: OrderRowsProps) {
  const { dispatch, getState } = useStore();
  const ownRef = useRef<ListViewRef>(null);
  const list = listRef ?? ownRef;
  const [updates, setUpdates] = useState<readonly ShopOrderDetail[]>([]);

  const load = async ({ pageNo, pageSize: size }: PageParams) => {
    const page = await dispatch({ type: 'order/getOrderList', param: { ...query, pageNo, size } });
    // Keep the updates that arrived during this request, because they are newer than its response.
    if (pageNo === 1) setUpdates((now) => now.filter((order) => !updates.includes(order)));
    onLoaded?.();
    return page;
  };
  /**
   * Loads the matching orders and updates their rows. Resolves to false if there are none, for example after a
   * deletion.
   */
  const fetchUpdates = async (query: OrderListQuery) => {
    const { data = [] } = await dispatch({ type: 'order/getOrderList', param: query });
    setUpdates((previous) => [...data, ...previous]);
    return data.length > 0;
  };

  /** Updates the row with local data. Use it if the order can't be reloaded. */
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
  const { warnIfBusy, confirmAndRun } = useOrderOperations(async (order) => {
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
    if (warnIfBusy(order) || (highLight && warnIfForPartnerShop(order))) return undefined;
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
      // Reload stale rows, because unpaid orders expire.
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
