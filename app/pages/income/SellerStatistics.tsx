import { formatDate } from 'app/core/format/date';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import { getPreviousMonth } from 'app/domain/bill/months';
import type { SettleStatistic } from 'app/domain/shopIncome';
import type { Panel } from './DataPanel';
import { IncomePage } from './IncomePage';
import { openScreen } from './panels';

const TIP =
  '说明：上月收入及本月预估收入流水账单请点击金额查看账单详情，本月预估佣金与本月预估激励受退款影响，流水明细与统计金额展示可能会有差异，请以总收入明细为准。';

const COMMISSION = '1,3,5';
const REWARD = '2,4,6';

/** Returns panels with the shop's income. Tapping the amount of a month opens its bills. */
function getStatisticsPanels(income: SettleStatistic, now = new Date()): Panel[] {
  const billOf = (date: Date, flowTypes?: string) =>
    openScreen('SellerBill', { month: formatDate(date, 'Y-M'), flowTypes });
  const last = getPreviousMonth(now);
  return [
    {
      isLarge: true,
      cells: [
        { title: '上月收入', value: income.lastMonthTotalFee, isDue: true, open: billOf(last) },
        { title: '本月预估收入', value: income.thisMonthTotalFee, isDue: true, open: billOf(now) },
      ],
    },
    {
      title: '销售佣金',
      cells: [
        { title: '上月佣金', value: income.lastMonthRebate, isDue: true, open: billOf(last, COMMISSION) },
        { title: '本月预估佣金', value: income.thisMonthRebate, open: billOf(now, COMMISSION) },
        {
          title: '暂未结算佣金',
          value: income.waitSettleRebate,
          open: openScreen('SellerOrderList', { rebateStatuses: '[1,2]' }),
        },
        { title: '累计已结算佣金', value: income.sumAlreadyRebateFee },
        { title: '年累计销售额', value: income.yearSaleFee },
        { title: '月累计销售额', value: income.monthSaleFee },
      ],
    },
    {
      title: '会员激励',
      cells: [
        { title: '上月激励', value: income.lastMonthReward, isDue: true, open: billOf(last, REWARD) },
        { title: '本月预估激励', value: income.thisMonthReward, open: billOf(now, REWARD) },
        { title: '暂未结算激励', value: income.waitSettleReward },
      ],
    },
    { tip: TIP, cells: [] },
  ];
}

/** The income of the user's shop at a glance. `O2OShopIncomes` shows it in more detail. */
export default function SellerStatistics() {
  const request = useActionRequest({ type: 'wallet/getO2OShopIncomesStatistics' }, { refetchOn: 'focus' });
  return (
    <IncomePage title="我的收入" request={request} getPanels={(income) => getStatisticsPanels(income)} />
  );
}
