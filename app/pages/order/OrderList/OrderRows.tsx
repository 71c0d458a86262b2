import { ListEmpty } from 'app/components/list/ListEmpty';
import { ListView, type PageArguments } from 'app/components/list/ListView';
import type { ListViewRef } from 'app/components/list/usePager';
import { createStyles } from 'app/components/style/createStyles';
import { type Id, sameId } from 'app/core/id';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useOnRefocus } from 'app/core/navigation/useOnRefocus';
import { useStore } from 'app/core/store/hooks';
import { useStableCallbacks } from 'app/core/useStableCallbacks';
import { orderFor } from 'app/models/order';
import type { ShopOrderDetail } from 'app/records/order';
import type { BuyerOperation } from 'app/records/order/buyerOperations';
import type { OrderListQuery } from 'app/services/order';
import { type ComponentProps, type RefObject, useCallback, useRef, useState } from 'react';
import { isForPartnerShop, payOrder } from '../payOrder';
import { isOrderChange, useOrderChanges } from '../useOrderChanges';
import { useOrderUpdates } from '../useOrderUpdates';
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
  const [news, setNews] = useState<readonly ShopOrderDetail[]>([]);

  const load = async ({ pageNo, pageSize: size }: PageArguments) => {
    const page = await dispatch({ type: 'order/getOrderList', param: { ...query, pageNo, size } });
    // What has changed since it was asked for is newer.
    if (pageNo === 1) setNews((now) => now.filter((order) => !news.includes(order)));
    onLoaded?.();
    return page;
  };
  /** Answers whether the order is still one of those asked for. */
  const renew = async (asked: OrderListQuery) => {
    const { data = [] } = await dispatch({ type: 'order/getOrderList', param: asked });
    setNews((before) => [...data, ...before]);
    return data.length > 0;
  };

  /** In place of news that didn't come. */
  const showKnown = (order: ShopOrderDetail) => setNews((before) => [order, ...before]);

  const follow = (id: Id) =>
    renew({ id }).catch(() => {
      const seen = orderFor(getState(), id);
      if (seen) showKnown(seen);
    });
  useOrderUpdates((id) => (id === undefined ? list.current?.refresh() : follow(id)));
  const left = useRef<Id>(undefined);
  useOnRefocus(() => {
    const id = left.current;
    left.current = undefined;
    return id !== undefined && follow(id);
  });
  const { isBusy, ask } = useOrderChanges(async (order) => {
    try {
      if (!(await renew({ ...query, id: idOf(order) }))) await list.current?.refresh();
    } catch {
      showKnown(order);
    }
  });
  const navigation = useNavigation();
  const leave = (order: ShopOrderDetail) => {
    left.current = idOf(order);
  };
  const operate = (order: ShopOrderDetail, { value, route, highLight }: BuyerOperation) => {
    if (isBusy(order) || (highLight && isForPartnerShop(order))) return undefined;
    if (isOrderChange(value)) return ask(order, value);
    leave(order);
    return route === 'SaleService'
      ? navigation.navigate('SaleService', { orderId: idOf(order), operate: 'refundApply', orderType: 1 })
      : route && payOrder(navigation, order, route);
  };
  const forCards = useStableCallbacks({ onLeave: leave, onOperate: operate });

  const renderRow = useCallback(
    (order: ShopOrderDetail) => <OrderCard order={order} {...forCards} />,
    [forCards],
  );
  const withNews = useCallback(
    (rows: readonly ShopOrderDetail[]) =>
      rows.map((row) => news.find((fresh) => sameId(idOf(fresh), idOf(row))) ?? row),
    [news],
  );
  return (
    <ListView
      ref={list}
      // Unpaid orders are closed after a while.
      refetchOn="stale"
      onFetch={load}
      renderRow={renderRow}
      isPlain
      handleData={withNews}
      keyExtractor={idOf}
      renderEmpty={() => <ListEmpty {...empty} />}
      style={styles.list}
    />
  );
}

const styles = createStyles({ list: { flex: 1 } });
