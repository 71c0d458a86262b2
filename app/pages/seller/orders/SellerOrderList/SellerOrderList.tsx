import type { SvgType } from 'app/components/kit/Svg';
import { SearchableList } from 'app/components/order/SearchableList';
import { Screen } from 'app/components/screen/Screen';
import { TipBar } from 'app/components/screen/TipBar';
import { CustomTabBar } from 'app/components/tabs/CustomTabBar';
import { formatDate } from 'app/core/format/date';
import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { OrderStatus } from 'app/domain/order';
import { channelOptions } from 'app/domain/order/channels';
import type { SellerOrdersQuery } from 'app/services/sellerOrders';
import { useState } from 'react';
import { useSellerSearch } from '../useSellerSearch';
import { SellerOrderRows } from './SellerOrderRows';

export interface Params
  extends Pick<
    SellerOrdersQuery,
    'buyerId' | 'rebateStatus' | 'rebateStatuses' | 'startAt' | 'endAt' | 'sourceStr'
  > {
  /** The tab to open first, from 0 to 4. */
  activeTabIndex?: Id;
  /** Shows only this order. */
  orderId?: Id;
}

interface StatusTab {
  title: string;
  status: number | '';
  icon: SvgType;
  empty: string;
}

const tabs: StatusTab[] = [
  { title: '所有订单', status: '', icon: 'kongyemianQuanbudingdan', empty: '您的店铺还没有订单哦~' },
  {
    title: '待付款',
    status: OrderStatus.unpaid,
    icon: 'kongyemianDaifukuan',
    empty: '您的店铺没有待付款订单~',
  },
  {
    title: '待发货',
    status: OrderStatus.paid,
    icon: 'kongyemianDaifahuo',
    empty: '您的店铺没有待发货订单~',
  },
  {
    title: '待收货',
    status: OrderStatus.sent,
    icon: 'kongyemianDaishouhuo',
    empty: '您的店铺没有待收货订单~',
  },
  {
    title: '已完成',
    status: OrderStatus.received,
    icon: 'kongyemianyiwancheng-',
    empty: '您的店铺没有已完成订单~',
  },
];

/** The orders of the user's shop. */
export default function SellerOrderList({ params }: ScreenProps<Params>) {
  const filters = getFilters(params);
  const [activeTab, setActiveTab] = useState(() => toTabIndex(params.activeTabIndex));
  const search = useSellerSearch(channelOptions);
  const { searchCount, searchedMobile, selectedOption } = search;
  const { status, icon, empty } = tabs[activeTab];
  const hasChannels = activeTab === 0;
  const channel = (hasChannels && selectedOption.value) || undefined;
  const isFiltered = [...Object.values(filters), searchedMobile, channel].some(Boolean);
  return (
    <Screen headerTitle="订单管理">
      <CustomTabBar
        tabs={tabs}
        activeTab={activeTab}
        onTabClick={(_, index) => {
          if (index === activeTab) return;
          setActiveTab(index);
          search.search();
        }}
      />
      {filters.startAt && <TipBar noClose text={`仅显示${formatMonth(filters.startAt)}的订单`} />}
      <SearchableList search={search} hasMenu={hasChannels}>
        <SellerOrderRows
          key={searchCount}
          query={{ ...filters, statusStr: status, mobile: searchedMobile || undefined, channel }}
          empty={isFiltered ? { text: '暂无搜索结果～' } : { text: empty, icon }}
        />
      </SearchableList>
    </Screen>
  );
}

/** `startAt` and `endAt` always span a whole month. */
const formatMonth = (day: string) => formatDate(day, 'Y年M月');

const toTabIndex = (index: Id = 0) => (tabs[Number(index)] ? Number(index) : 0);

const getFilters = ({
  orderId: id,
  buyerId,
  rebateStatus,
  rebateStatuses,
  startAt,
  endAt,
  sourceStr,
}: Params) => ({ id, buyerId, rebateStatus, rebateStatuses, startAt, endAt, sourceStr });
