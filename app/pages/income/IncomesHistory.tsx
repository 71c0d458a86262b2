import { useDispatch } from 'app/core/store/hooks';
import { useToday } from 'app/core/useToday';
import { lastMonth } from 'app/records/bill/months';
import { PaidMonth } from './PaidMonth';
import { createHistoryPanel } from './panels';

/** What was paid out for a past month to a micro-shop or a promoter. */
export function IncomesHistory({ isRetailer }: { isRetailer: boolean }) {
  const dispatch = useDispatch();
  const today = useToday();
  return (
    <PaidMonth
      title="历史收入"
      maxDate={lastMonth(today)}
      ask={(month) => dispatch({ type: 'wallet/getIncomesStatistics', payload: { month } })}
      salesOf={({ monthCumulateFee }) => monthCumulateFee}
      panelOf={(income) => createHistoryPanel(income, isRetailer)}
    />
  );
}
