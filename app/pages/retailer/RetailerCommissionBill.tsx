import { BillFlowList } from 'app/components/bill/BillFlowList';
import { MonthSelector } from 'app/components/bill/MonthSelector';
import { Screen } from 'app/components/screen/Screen';
import { useDispatch } from 'app/core/store/hooks';
import { useToday } from 'app/core/useToday';
import { FIRST_MONTH, getMonthPeriod } from 'app/domain/bill/months';
import { useState } from 'react';

/** The commissions that the user's shop paid to its promoters in a month. */
export default function RetailerCommissionBill() {
  const dispatch = useDispatch();
  const today = useToday();
  const [month, setMonth] = useState(today);
  const period = getMonthPeriod(month);
  return (
    <Screen headerTitle="支付佣金账单">
      <MonthSelector selectedDate={month} minDate={FIRST_MONTH} maxDate={today} onChange={setMonth} />
      <BillFlowList
        key={period.startAt}
        pageSize={20}
        emptyText="暂无支付佣金账单哦~"
        fetchPage={({ pageNo, pageSize }) =>
          dispatch({
            type: 'bill/getPayCommissionBills',
            payload: { pageNo, pageSize, ...period, typeStr: '011010', source: 2 },
          })
        }
      />
    </Screen>
  );
}
