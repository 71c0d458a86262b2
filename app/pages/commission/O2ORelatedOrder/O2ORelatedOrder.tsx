import { Header } from 'app/components/Header';
import { Button } from 'app/components/kit/Button';
import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { EmptyState } from 'app/components/list/EmptyState';
import { ListView } from 'app/components/list/ListView';
import { SearchInput } from 'app/components/search/SearchInput';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { CustomTabBar } from 'app/components/tabs/CustomTabBar';
import { type Id, sameId } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/page';
import { useDispatch } from 'app/core/store/hooks';
import type { ShareOrder } from 'app/records/commission';
import { useState } from 'react';
import { View } from 'react-native';
import { ChannelFilterMenu } from './ChannelFilterMenu';
import { O2ORelatedCard } from './O2ORelatedCard';
import { useOrderSearch } from './useOrderSearch';

export interface Params {
  /** 1 this month, 2 last month, 3 not paid out yet */
  filterType?: Id;
  buyerId?: Id;
  orderId?: Id;
  /** 1: opens the refunds. */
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

/** The orders and refunds behind the commission of a partner shop. */
export default function O2ORelatedOrder({ params }: ScreenProps<Params>) {
  const dispatch = useDispatch();
  const search = useOrderSearch(params, sameId(params.currentTab, 1) ? 1 : 0);
  const [isMenuOpen, setMenuOpen] = useState(false);
  const closeMenu = () => setMenuOpen(false);
  const tab = TABS[search.tab];
  return (
    <View style={styles.screen}>
      <Header headerTitle="佣金明细" />
      <CustomTabBar
        tabs={TABS}
        activeTab={search.tab}
        onTabClick={(_, index) => {
          closeMenu();
          search.changeTab(index);
        }}
      />
      <SearchInput
        iconRight={false}
        wrapStyle={styles.search}
        onClear={search.clear}
        inputProps={{
          value: search.typed,
          placeholder: '请输入买家手机号',
          keyboardType: 'number-pad',
          onChangeText: search.type,
          onFocus: closeMenu,
        }}
        left={
          search.tab === 0 && (
            <TouchableOpacity style={styles.channel} onPress={() => setMenuOpen(!isMenuOpen)}>
              <Text style={font.body}>{search.channel.text}</Text>
              <Svg type="xiala" width={16} height={16} />
            </TouchableOpacity>
          )
        }
        right={
          <Button
            size="small"
            type="primary"
            onClick={() => {
              closeMenu();
              search.search();
            }}
          >
            查询
          </Button>
        }
      />
      <View style={styles.list}>
        <ListView
          key={search.round}
          onFetch={(page) => dispatch({ type: tab.action, params: search.queryFor(page) })}
          renderRow={renderRow}
          renderEmpty={() => tab.empty}
        />
        {isMenuOpen && (
          <ChannelFilterMenu
            selected={search.channel}
            onClose={closeMenu}
            onSelect={(channel) => {
              closeMenu();
              search.choose(channel);
            }}
          />
        )}
      </View>
    </View>
  );
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.ground },
  search: { height: 48, flexShrink: 0, paddingHorizontal: space.md, backgroundColor: colors.white },
  channel: { flexDirection: 'row', alignItems: 'center', height: 44, gap: space.xs },
  list: { flex: 1 },
});
