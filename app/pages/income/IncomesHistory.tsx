import { useDispatch } from 'app/core/store/hooks';
import { lastMonth } from 'app/records/bill/months';
import { useState } from 'react';
import { PaidMonth } from './PaidMonth';
import { createHistoryPanel } from './panels';

/** What was paid out for a past month to a micro-shop or a promoter. */
export function IncomesHistory({ isRetailer }: { isRetailer: boolean }) {
  const dispatch = useDispatch();
  const [latest] = useState(() => lastMonth());
  return (
    <PaidMonth
      title="历史收入"
      maxDate={latest}
      ask={(month) => dispatch({ type: 'wallet/getIncomesStatistics', payload: { month } })}
      salesOf={({ monthCumulateFee }) => monthCumulateFee}
      panelOf={(income) => createHistoryPanel(income, isRetailer)}
    />
  );
}
