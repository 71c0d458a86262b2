import { BillFlowList } from 'app/components/bill/BillFlowList';
import { MonthSelector } from 'app/components/bill/MonthSelector';
import { Screen } from 'app/components/screen/Screen';
import { CustomTabBar } from 'app/components/tabs/CustomTabBar';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useDispatch } from 'app/core/store/hooks';
import { useToday } from 'app/core/useToday';
import type { BillKind } from 'app/domain/bill/getBillText';
import { FIRST_MONTH, getMonthPeriod, parseMonth } from 'app/domain/bill/months';
import type { PageQuery } from 'app/domain/paging';
import { useState } from 'react';

export interface Params {
  /** The month to show first, such as "2026-12". The user can't select a later one. */
  month?: string;
  /** Shows only bills of these types, such as "1,3,5". */
  flowTypes?: string;
}

const tabs: { key: BillKind; title: string; emptyText: string }[] = [
  { key: 'shopCommission', title: '佣金账单', emptyText: '暂无佣金账单哦~' },
  { key: 'shopGoods', title: '货款账单', emptyText: '暂无货款账单哦~' },
];

/** `accountGoal` of the account that receives the payments for the shop's own goods. */
const GOODS_ACCOUNT = 2;

/** The monthly bills of the user's shop: earnings and deductions. */
export default function SellerBill({ params: { month: name, flowTypes } }: ScreenProps<Params>) {
  const dispatch = useDispatch();
  const today = useToday();
  const latest = parseMonth(name) ?? today;
  const [month, setMonth] = useState(latest);
  const [active, setActive] = useState(0);
  const { key: kind, emptyText } = tabs[active];
  const { startAt: happenedAtStart, endAt: happenedAtEnd } = getMonthPeriod(month);

  const fetchPage = (page: PageQuery) => {
    const params = { ...page, happenedAtStart, happenedAtEnd, flowTypes };
    return kind === 'shopGoods'
      ? dispatch({ type: 'user/getSellerOwnBillList', params: { ...params, accountGoal: GOODS_ACCOUNT } })
      : dispatch({ type: 'user/getSellerRebateBillList', params });
  };
  return (
    <Screen headerTitle="历史账单">
      <CustomTabBar tabs={tabs} activeTab={active} onTabClick={(_, index) => setActive(index)} />
      <MonthSelector selectedDate={month} minDate={FIRST_MONTH} maxDate={latest} onChange={setMonth} />
      <BillFlowList
        key={`${kind} ${happenedAtStart}`}
        kind={kind}
        emptyText={emptyText}
        fetchPage={fetchPage}
      />
    </Screen>
  );
}
