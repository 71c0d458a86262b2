import { TabListView } from 'app/components/list/TabListView';
import { Screen } from 'app/components/screen/Screen';
import { useDispatch } from 'app/core/store/hooks';
import type { CommissionQuery, ShareOrder } from 'app/domain/commission';
import { getShareOrderKey } from 'app/domain/commission/shareOrder';
import { type ReactElement, useMemo } from 'react';

interface CommissionOrdersProps {
  title: string;
  /** Filters for both lists. */
  querys: object;
  initialTab?: number;
  renderRow: (order: ShareOrder, isRefund: boolean) => ReactElement;
}

/** The orders that earned a seller a commission, and the refunds that reduced it. */
export function CommissionOrders({ title, querys, initialTab, renderRow }: CommissionOrdersProps) {
  const dispatch = useDispatch();
  const tabs = useMemo(
    () => [
      {
        text: '订单明细',
        key: '0',
        fetchData: (params: CommissionQuery) => dispatch({ type: 'user/getShareOrderList', params }),
      },
      {
        text: '退款明细',
        key: '1',
        fetchData: (params: CommissionQuery) => dispatch({ type: 'user/getShareRefundsList', params }),
      },
    ],
    [dispatch],
  );
  return (
    <Screen headerTitle={title}>
      <TabListView
        tabList={tabs}
        querys={querys}
        initialTab={initialTab}
        keyExtractor={getShareOrderKey}
        renderRow={(order: ShareOrder, _index, { currentTab }) => renderRow(order, currentTab === 1)}
      />
    </Screen>
  );
}
