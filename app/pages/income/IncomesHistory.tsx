import { useDispatch } from 'app/core/store/hooks';
import { useToday } from 'app/core/useToday';
import { getPreviousMonth } from 'app/domain/bill/months';
import { MonthlyPayout } from './MonthlyPayout';
import { createHistoryPanel } from './panels';

/** The payout for a past month to an employee or a promoter. */
export function IncomesHistory({ isRetailer }: { isRetailer: boolean }) {
  const dispatch = useDispatch();
  const today = useToday();
  return (
    <MonthlyPayout
      title="历史收入"
      maxDate={getPreviousMonth(today)}
      fetchMonth={(month) => dispatch({ type: 'wallet/getIncomesStatistics', payload: { month } })}
      getSales={({ monthCumulateFee }) => monthCumulateFee}
      getPanel={(income) => createHistoryPanel(income, isRetailer)}
    />
  );
}
