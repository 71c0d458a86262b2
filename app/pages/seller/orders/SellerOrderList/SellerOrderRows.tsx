import { EmptyState } from 'app/components/list/EmptyState';
import { PagedList, type PagedListRef } from 'app/components/list/PagedList';
import { useDispatch } from 'app/core/store/hooks';
import type { SellerOrder } from 'app/domain/sellerOrder';
import type { SellerOrdersQuery } from 'app/services/sellerOrders';
import { type ComponentProps, useRef } from 'react';
import { useOnOrderUpdate } from '../../../order/useOnOrderUpdate';
import { useCloseOrder } from '../useCloseOrder';
import { SellerOrderCard } from './SellerOrderCard';
import { useLineOperations } from './useLineOperations';

interface SellerOrderRowsProps {
  query: SellerOrdersQuery;
  empty: ComponentProps<typeof EmptyState>;
}

const PAGE_SIZE = 10;

/** The shop's orders that match a query. */
export function SellerOrderRows({ query, empty }: SellerOrderRowsProps) {
  const dispatch = useDispatch();
  const list = useRef<PagedListRef<SellerOrder>>(null);
  const refresh = () => list.current?.refresh();
  /** Reloads after a change on another screen, and keeps the scroll position. */
  const refreshInPlace = () => list.current?.refreshInPlace();
  useOnOrderUpdate(refreshInPlace);
  const close = useCloseOrder(refresh);
  const runOperation = useLineOperations(refresh);
  return (
    <PagedList
      ref={list}
      refetchOn="stale"
      pageSize={PAGE_SIZE}
      onFetch={({ pageNo, pageSize: size }) =>
        dispatch({ type: 'seller/getSellerOrderPaging', params: { ...query, pageNo, size } })
      }
      renderItem={({ item }) => (
        <SellerOrderCard order={item} onClose={close} onOperation={runOperation} refresh={refreshInPlace} />
      )}
      keyExtractor={({ shopOrder }) => shopOrder.id}
      ListEmpty={<EmptyState {...empty} />}
    />
  );
}
