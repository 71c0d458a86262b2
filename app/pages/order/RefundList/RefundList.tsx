import { confirmChange } from 'app/components/dialog/confirmChange';
import { fetchPages } from 'app/components/list/fetchPages';
import { ListView } from 'app/components/list/ListView';
import type { ListViewRef } from 'app/components/list/usePager';
import { Screen } from 'app/components/screen/Screen';
import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useOnRefocus } from 'app/core/navigation/useOnRefocus';
import { useStore } from 'app/core/store/hooks';
import type { AfterSaleRow } from 'app/domain/afterSale';
import { selectRefund } from 'app/models/refund';
import { useCallback, useRef } from 'react';
import { RefundCard } from './RefundCard';

export interface Params {
  /** Lists only the requests of this order or order line. */
  orderId?: Id;
  /** Type of the record with `orderId`. 1: an order, 2: an order line */
  orderLevel?: Id;
}

/** Lists the user's refund requests. */
export default function RefundList({ navigation, params: { orderId, orderLevel } }: ScreenProps<Params>) {
  const { dispatch, getState } = useStore();
  const list = useRef<ListViewRef>(null);
  const opened = useRef<AfterSaleRow>(undefined);
  const open = useCallback(
    (request: AfterSaleRow) => {
      opened.current = request;
      return navigation.navigate('RefundDetail', { afterSaleId: request.afterSale.id });
    },
    [navigation],
  );
  useOnRefocus(() => {
    if (!opened.current) return;
    const { id, status } = opened.current.afterSale;
    opened.current = undefined;
    // Reload only if the status was different on the screen of the refund request, for example after a decision.
    const seen = selectRefund(getState(), id);
    if (seen && seen.afterSale.status !== status) void list.current?.refreshInPlace();
  });
  const confirmCancel = useCallback(
    ({ afterSale }: AfterSaleRow) =>
      void confirmChange({
        content: '确定取消申请?',
        submit: () => dispatch({ type: 'refund/cancelRefund', afterSaleId: afterSale.id }),
        successMessage: '取消申请成功',
        reload: () => list.current?.refresh(),
      }),
    [dispatch],
  );
  const renderRow = useCallback(
    (request: AfterSaleRow) => <RefundCard request={request} onOpen={open} onCancel={confirmCancel} />,
    [open, confirmCancel],
  );
  return (
    <Screen headerTitle="售后/退款">
      <ListView
        ref={list}
        refetchOn="stale"
        onFetch={(page) =>
          fetchPages(page, (pageNo) =>
            dispatch({ type: 'refund/getRefundList', param: { pageNo, orderId, orderLevel } }),
          )
        }
        renderRow={renderRow}
        keyExtractor={({ afterSale }) => afterSale.id}
        pullable={false}
        emptyText="您还没有售后单"
      />
    </Screen>
  );
}
