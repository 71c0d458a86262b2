import { EmptyState } from 'app/components/list/EmptyState';
import { PagedList, type PagedListRef } from 'app/components/list/PagedList';
import { useDispatch } from 'app/core/store/hooks';
import type { SellerOrder } from 'app/records/sale';
import type { SoldOrdersQuery } from 'app/services/sales';
import { type ComponentProps, useRef } from 'react';
import { useOrderUpdates } from '../../useOrderUpdates';
import { useOrderClosing } from '../useOrderClosing';
import { SoldOrderCard } from './SoldOrderCard';
import { useLineChanges } from './useLineChanges';

interface SoldOrderRowsProps {
  query: SoldOrdersQuery;
  empty: ComponentProps<typeof EmptyState>;
}

const PAGE_SIZE = 10;

/** The shop's orders that a query finds. */
export function SoldOrderRows({ query, empty }: SoldOrderRowsProps) {
  const dispatch = useDispatch();
  const list = useRef<PagedListRef<SellerOrder>>(null);
  const refresh = () => list.current?.refresh();
  /** For changes on another screen: the user finds the list where it was. */
  const renew = () => list.current?.renew();
  useOrderUpdates(renew);
  const close = useOrderClosing(refresh);
  const change = useLineChanges(refresh);
  return (
    <PagedList
      ref={list}
      refetchOn="stale"
      pageSize={PAGE_SIZE}
      onFetch={({ pageNo, pageSize: size }) =>
        dispatch({ type: 'seller/getSellerOrderPaging', params: { ...query, pageNo, size } })
      }
      renderItem={({ item }) => (
        <SoldOrderCard order={item} onClose={close} onOperate={change} refresh={renew} />
      )}
      keyExtractor={({ shopOrder }) => shopOrder.id}
      ListEmpty={<EmptyState {...empty} />}
    />
  );
}
