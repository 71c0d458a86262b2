import { EmptyState } from 'app/components/list/EmptyState';
import { ListView } from 'app/components/list/ListView';
import { SearchableList } from 'app/components/order/SearchableList';
import { Screen } from 'app/components/screen/Screen';
import { CustomTabBar } from 'app/components/tabs/CustomTabBar';
import { type Id, sameId } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useDispatch } from 'app/core/store/hooks';
import type { ShareOrder } from 'app/domain/commission';
import { getShareOrderKey } from 'app/domain/commission/shareOrder';
import { O2ORelatedCard } from './O2ORelatedCard';
import { useOrderSearch } from './useOrderSearch';

export interface Params {
  /** Limits the list to this month (1), last month (2) or commissions that aren't paid out yet (3). */
  filterType?: Id;
  buyerId?: Id;
  orderId?: Id;
  /** The tab to open first; 1 is the refunds tab. */
  currentTab?: Id;
}

const TABS = [
  {
    title: '订单明细',
    action: 'user/getO2OShareOrderList',
    empty: <EmptyState icon="kongyemianQuanbudingdan" text="暂无订单明细" />,
  },
  {
    title: '退款明细',
    action: 'user/getO2OShareRefundsList',
    empty: <EmptyState icon="kongyemiantuikuanmingxisvg" text="暂无退款明细" />,
  },
] as const;

const renderRow = (order: ShareOrder) => <O2ORelatedCard order={order} />;

/** The orders and refunds behind a partner shop's commissions. */
export default function O2ORelatedOrder({ params }: ScreenProps<Params>) {
  const dispatch = useDispatch();
  const search = useOrderSearch(params, sameId(params.currentTab, 1) ? 1 : 0);
  const tab = TABS[search.tab];
  return (
    <Screen headerTitle="佣金明细">
      <CustomTabBar tabs={TABS} activeTab={search.tab} onTabClick={(_, index) => search.changeTab(index)} />
      <SearchableList search={search} hasMenu={search.tab === 0}>
        <ListView
          key={search.searchCount}
          keyExtractor={getShareOrderKey}
          onFetch={(page) => dispatch({ type: tab.action, params: search.getQuery(page) })}
          renderRow={renderRow}
          renderEmpty={() => tab.empty}
        />
      </SearchableList>
    </Screen>
  );
}
