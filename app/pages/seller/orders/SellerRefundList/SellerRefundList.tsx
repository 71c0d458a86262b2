import { EmptyState } from 'app/components/list/EmptyState';
import { PagedList, type PagedListRef } from 'app/components/list/PagedList';
import { SearchableList } from 'app/components/order/SearchableList';
import { Screen } from 'app/components/screen/Screen';
import { useDispatch } from 'app/core/store/hooks';
import { refundTypeTexts } from 'app/domain/afterSale/texts';
import type { FilterOption } from 'app/domain/order/channels';
import type { SellerRefundRow } from 'app/domain/sellerOrder';
import { useRef } from 'react';
import { useSellerSearch } from '../useSellerSearch';
import { useWithdrawRefundRequest } from '../useWithdrawRefundRequest';
import { SellerRefundCard } from './SellerRefundCard';

const types: FilterOption[] = [
  { value: 0, text: '售后类型' },
  ...Object.entries(refundTypeTexts).map(([value, text]) => ({ value: Number(value), text })),
];

const PAGE_SIZE = 10;

/** The refund requests of buyers in the user's shop. */
export default function SellerRefundList() {
  const dispatch = useDispatch();
  const search = useSellerSearch(types);
  const list = useRef<PagedListRef<SellerRefundRow>>(null);
  const withdraw = useWithdrawRefundRequest(() => list.current?.refresh());
  const { searchCount, searchedMobile, selectedOption } = search;
  const type = selectedOption.value || undefined;
  return (
    <Screen headerTitle="退货款管理">
      <SearchableList search={search} keepsMenuOpen>
        <PagedList
          key={searchCount}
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
            <SellerRefundCard
              request={item}
              onWithdraw={withdraw}
              refresh={() => list.current?.refreshInPlace()}
            />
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
      </SearchableList>
    </Screen>
  );
}
