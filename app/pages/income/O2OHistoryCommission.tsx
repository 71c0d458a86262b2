import { useDispatch } from 'app/core/store/hooks';
import { useToday } from 'app/core/useToday';
import { FIRST_MONTH } from 'app/domain/bill/months';
import type { MonthlySettlement } from 'app/domain/commission';
import type { Panel } from './DataPanel';
import { MonthlyPayout } from './MonthlyPayout';

const getPanel = (settlement: MonthlySettlement): Panel => ({
  cells: [
    { title: '销售佣金', value: settlement.commission },
    { title: '会员佣金', value: settlement.recommendCommission },
    { title: '其他佣金', value: settlement.adjustAmount },
    { title: '实际佣金总额', value: settlement.beforeTaxAmount },
    { title: '个人所得税', value: settlement.taxAmount },
    { title: '订单销售总额', value: settlement.monthCumulateFeeWithoutVip },
  ],
});

/** A partner shop owner's payout for a month. */
export default function O2OHistoryCommission() {
  const dispatch = useDispatch();
  const today = useToday();
  return (
    <MonthlyPayout
      title="历史收入"
      minDate={FIRST_MONTH}
      maxDate={today}
      paidTitle="实兑佣金(元)"
      fetchMonth={(settleMonth) =>
        dispatch({ type: 'user/getO2OHistoryCommissionInfo', payload: { params: { settleMonth } } })
      }
      getPanel={getPanel}
    />
  );
}
