import { BillFlowList } from 'app/components/bill/BillFlowList';
import { MonthSelector } from 'app/components/bill/MonthSelector';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { CustomTabBar } from 'app/components/tabs/CustomTabBar';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { useToday } from 'app/core/useToday';
import type { BillKind } from 'app/domain/bill/getBillText';
import { FIRST_MONTH, getMonthPeriod } from 'app/domain/bill/months';
import type { PageQuery } from 'app/domain/paging';
import { useState } from 'react';
import { View } from 'react-native';

const tabs: { key: BillKind; title: string; isForShops?: boolean }[] = [
  { key: 'commission', title: '佣金' },
  { key: 'goods', title: '货款', isForShops: true },
  { key: 'withdrawal', title: '提现' },
];

export interface Params {
  /** The tab to open first. */
  kind?: BillKind;
}

/** The user's account statement for a month: income, deductions and withdrawals. */
export default function BillFlow({ params }: ScreenProps<Params>) {
  const dispatch = useDispatch();
  const { isO2OShop, isRetailer } = useAppState(({ user }) => user);
  const today = useToday();
  const [month, setMonth] = useState(today);
  const visibleTabs = tabs.filter(({ isForShops }) => isO2OShop || !isForShops);
  // Store the key of the tab instead of its index, because the tabs may change once the account has loaded.
  const [selectedKind, setSelectedKind] = useState(params.kind);
  const active = Math.max(
    0,
    visibleTabs.findIndex(({ key }) => key === selectedKind),
  );
  const { key: kind, title } = visibleTabs[active];
  const period = getMonthPeriod(month);

  const fetchPage = (page: Required<PageQuery>) => {
    if (isO2OShop && kind !== 'withdrawal') {
      const typeStr = kind === 'goods' ? '100010' : '011110';
      return dispatch({ type: 'bill/getBills', payload: { ...page, type: 2, ...period, typeStr } });
    }
    const type = kind === 'withdrawal' ? 2 : 1;
    const payload = { ...page, type, happenedAtStart: period.startAt } as const;
    return dispatch({ type: 'bill/getWithdrawBills', payload });
  };
  return (
    <Screen headerTitle="我的账单">
      <View style={styles.bar}>
        <CustomTabBar
          tabs={visibleTabs}
          activeTab={active}
          onTabClick={({ key }) => setSelectedKind(key)}
          style={styles.tabs}
        />
        <MonthSelector selectedDate={month} minDate={FIRST_MONTH} maxDate={today} onChange={setMonth} />
      </View>
      <BillFlowList
        key={`${isO2OShop} ${kind} ${period.startAt}`}
        kind={kind}
        hidesOrder={kind === 'commission' && isRetailer}
        emptyText={`暂无${title}账单哦～`}
        fetchPage={fetchPage}
      />
    </Screen>
  );
}

const styles = createStyles({
  bar: {
    flexDirection: 'row',
    paddingRight: space.xs,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
    backgroundColor: colors.white,
  },
  tabs: { flex: 1, borderBottomWidth: 0 },
});
