import { EmptyState } from 'app/components/list/EmptyState';
import { PagedList, type PagedListRef } from 'app/components/list/PagedList';
import { SearchedList } from 'app/components/order/SearchedList';
import { Screen } from 'app/components/Screen';
import { useDispatch } from 'app/core/store/hooks';
import { requestTypes } from 'app/records/afterSale/texts';
import type { Choice } from 'app/records/order/channels';
import type { SoldRequestRow } from 'app/records/sale';
import { useRef } from 'react';
import { useSaleSearch } from '../useSaleSearch';
import { useWithdrawRefundRequest } from '../useWithdrawRefundRequest';
import { SoldRequestCard } from './SoldRequestCard';

const types: Choice[] = [
  { value: 0, text: '售后类型' },
  ...Object.entries(requestTypes).map(([value, text]) => ({ value: Number(value), text })),
];

const PAGE_SIZE = 10;

/** What buyers of the user's shop want to give back. */
export default function SellerRefundList() {
  const dispatch = useDispatch();
  const search = useSaleSearch(types);
  const list = useRef<PagedListRef<SoldRequestRow>>(null);
  const refresh = () => list.current?.refresh();
  const withdraw = useWithdrawRefundRequest(refresh);
  const { round, searchedMobile, choice } = search;
  const type = choice.value || undefined;
  return (
    <Screen headerTitle="退货款管理">
      <SearchedList search={search} keepsMenuOpen>
        <PagedList
          key={round}
          ref={list}
          refetchOn="stale"
          pageSize={PAGE_SIZE}
          onFetch={({ pageNo, pageSize: size }) =>
            dispatch({
              type: 'seller/getSellerRefundPaging',
              params: { pageNo, size, type, mobile: searchedMobile || undefined },
            })
          }
          renderItem={({ item }) => (
            <SoldRequestCard request={item} onWithdraw={withdraw} refresh={refresh} />
          )}
          keyExtractor={({ afterSale }) => afterSale.id}
          ListEmpty={
            searchedMobile || type ? (
              <EmptyState text="暂无搜索结果～" />
            ) : (
              <EmptyState icon="kongyemianTuikuanshouhou" text="您的店铺没有售后申请~" />
            )
          }
        />
      </SearchedList>
    </Screen>
  );
}
