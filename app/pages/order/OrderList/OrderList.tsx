import { Iconfont } from 'app/components/kit/Iconfont';
import type { SvgType } from 'app/components/kit/Svg';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import type { ListViewRef } from 'app/components/list/usePager';
import { Screen } from 'app/components/screen/Screen';
import { colors, space } from 'app/components/style/theme';
import { CustomTabBar } from 'app/components/tabs/CustomTabBar';
import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useOnRefocus } from 'app/core/navigation/useOnRefocus';
import { ORDER_TYPE } from 'app/domain/order/status';
import { type BackParams, useBack } from 'app/shell/navigation/useBack';
import { useRef, useState } from 'react';
import { OrderRows } from './OrderRows';

export interface Params extends BackParams {
  /** Index in `ORDER_TYPE`: 0 all, 1 unpaid, 2 not yet shipped, 3 not yet received. */
  activeTabIndex?: Id;
}

const emptyIcons: SvgType[] = [
  'kongyemianQuanbudingdan',
  'kongyemianDaifukuan',
  'kongyemianDaifahuo',
  'kongyemianDaishouhuo',
];

const tabs = ORDER_TYPE.map(({ key, name }) => ({ key, title: name }));

/** Lists the user's orders, with a tab for each status. */
export default function OrderList({ navigation, params }: ScreenProps<Params>) {
  const [activeTab, setActiveTab] = useState(() => Math.max(0, findTabIndex(params.activeTabIndex)));
  const hasLoaded = useRef(false);
  const list = useRef<ListViewRef>(null);
  const wasInSearch = useRef(false);
  const openSearch = () => {
    wasInSearch.current = true;
    return navigation.navigate('OrderSearch');
  };
  // The user may have changed any order in the search results.
  useOnRefocus(() => {
    if (wasInSearch.current) void list.current?.refreshInPlace();
    wasInSearch.current = false;
  });
  const back = useBack(params);
  const { name, value } = ORDER_TYPE[activeTab];
  return (
    <Screen
      headerTitle="我的订单"
      onGoBack={back}
      rightButton={
        <TouchableOpacity hitSlop={space.md} onPress={openSearch} accessibilityLabel="搜索订单">
          <Iconfont type="ic-search" size={20} color={colors.ink} />
        </TouchableOpacity>
      }
    >
      <CustomTabBar
        tabs={tabs}
        activeTab={activeTab}
        onTabClick={(_, index) => hasLoaded.current && setActiveTab(index)}
      />
      <OrderRows
        key={activeTab}
        listRef={list}
        query={{ statusStr: value }}
        empty={{ text: `您还没有${name}订单，快去抢购吧~`, emptyIconType: emptyIcons[activeTab] }}
        onLoaded={() => {
          hasLoaded.current = true;
        }}
      />
    </Screen>
  );
}

const findTabIndex = (tab: Id = 0) => ORDER_TYPE.findIndex(({ key }) => key === String(tab));
