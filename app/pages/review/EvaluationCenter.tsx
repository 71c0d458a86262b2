import { EmptyState } from 'app/components/list/EmptyState';
import { fetchPages } from 'app/components/list/fetchPages';
import { type ListTab, TabListView } from 'app/components/list/TabListView';
import type { ListViewRef } from 'app/components/list/usePager';
import { Screen } from 'app/components/screen/Screen';
import { colors } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { ReviewRow } from 'app/domain/review';
import { useCallback, useRef } from 'react';
import { PurchasedLine } from './PurchasedLine';

export interface Params {
  activeTab?: 'waitComment' | 'commented';
}

/** Lists purchased items: those that the user can still review, and those already reviewed. */
export default function EvaluationCenter({ params: { activeTab } }: ScreenProps<Params>) {
  const dispatch = useDispatch();
  const { waitCommentSku = 0, commentedSku = 0 } = useAppState(({ order }) => order.orderCount);
  const list = useRef<ListViewRef>(null);
  const tabs: ListTab<ReviewRow>[] = [
    { text: `待评价(${waitCommentSku})`, color: colors.red, params: { commented: false } },
    { text: `已评价(${commentedSku})`, color: colors.red, params: { commented: true } },
  ];
  const renderRow = useCallback(
    (row: ReviewRow) => <PurchasedLine row={row} refresh={() => list.current?.refreshInPlace()} />,
    [],
  );
  return (
    <Screen headerTitle="评价中心">
      <TabListView
        ref={list}
        refetchOn="stale"
        tabList={tabs}
        initialTab={activeTab === 'commented' ? 1 : 0}
        fetchData={({ commented, ...page }) => {
          dispatch({ type: 'order/getOrderCount' });
          return fetchPages(page, (pageNo) =>
            dispatch({
              type: 'order/getCommentOrderList',
              param: { pageNo, commented: commented === true },
            }),
          );
        }}
        renderRow={renderRow}
        keyExtractor={({ skuOrder }) => skuOrder.id}
        pullable={false}
        renderTips={(tab) => <EmptyState text={`您还没有${tab === 0 ? '待' : '已'}评价订单呢~`} />}
      />
    </Screen>
  );
}
