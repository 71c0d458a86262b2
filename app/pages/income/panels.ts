import type { ParamsArgument } from 'app/core/navigation/actions';
import type { Navigation } from 'app/core/navigation/navigation';
import type { RouteName } from 'app/pages';
import type { CommissionStatistics } from 'app/records/commission';
import type { SettleStatistic } from 'app/records/settlement';
import type { Cell, Panel } from './DataPanel';

const TIP =
  '说明：上月收入及本月预估收入流水账单请点击金额看账单详情，本月预估佣金与本月预估激励受退款影响，流水明细与统计金额展示可能会有差异，请以总收入明细为准。';

type Opening = Cell['open'];

export const to =
  <Name extends RouteName>(...target: [Name, ...ParamsArgument<Name>]): Opening =>
  ({ navigate }: Navigation) =>
    navigate(...target);

export const createTotalIncomePanel = (
  total: SettleStatistic | CommissionStatistics,
  openLast?: Opening,
  openCurrent?: Opening,
): Panel => ({
  tip: TIP,
  isLarge: true,
  cells: [
    {
      title: '上月总收入',
      value: total.lastCumulateAll ?? total.lastMonthTotalFee,
      isDue: true,
      open: openLast,
    },
    {
      title: '本月预估总收入',
      value: total.totalCommission ?? total.thisMonthTotalFee,
      isDue: true,
      open: openCurrent,
    },
  ],
});

/** The figures of lists that a filter narrows to last month, this month or what isn't settled. */
export const FILTER = { thisMonth: 1, lastMonth: 2, unsettled: 3 };

export const createMyShopMyCommissionPanel = (income: CommissionStatistics, isRetailer: boolean): Panel => ({
  title: '我的佣金',
  cells: [
    {
      title: '上月应得佣金',
      value: income.lastMonthCommission,
      isDue: true,
      open: to('SalesOrderRelated', { filterType: FILTER.lastMonth }),
    },
    {
      title: '本月预估佣金',
      value: income.commission,
      open: to('SalesOrderRelated', { filterType: FILTER.thisMonth }),
    },
    { title: '上月销售额', value: income.lastMonthCumulateFee },
    { title: '本月销售额', value: income.monthCumulateFee },
    {
      title: '暂未结算佣金',
      value: income.waitCommission,
      open: to('SalesOrderRelated', { filterType: FILTER.unsettled }),
    },
    ...(isRetailer ? [] : [{ title: '本月销售排名', text: String(income.monthRank ?? '') }]),
  ],
});

export const createRetailerContributionCommissionPanel = (income: CommissionStatistics): Panel => ({
  title: '曜推客贡献佣金',
  cells: [
    {
      title: '上月应得佣金',
      value: income.retailerLastMonthCommission,
      isDue: true,
      open: to('RetailerOrder', { filterType: FILTER.lastMonth, referType: 9 }),
    },
    {
      title: '本月预估佣金',
      value: income.retailerCommission,
      open: to('RetailerOrder', { filterType: FILTER.thisMonth, referType: 9 }),
    },
    {
      title: '暂未结算佣金',
      value: income.retailerWaitCommission,
      open: to('RetailerOrder', { filterType: FILTER.unsettled, referType: 9 }),
    },
    { title: '本月销售额', value: income.retailerFee },
  ],
});

export const createMemberRewardsPanel = (income: CommissionStatistics): Panel => ({
  title: '会员奖励',
  cells: [
    {
      title: '上月应得奖励',
      value: income.lastMonthRecommendCommission,
      isDue: true,
      open: to('SalesMembershipRewards', { filterType: FILTER.lastMonth }),
    },
    {
      title: '本月预估奖励',
      value: income.recommendCommission,
      open: to('SalesMembershipRewards', { filterType: FILTER.thisMonth }),
    },
    {
      title: '暂未结算奖励',
      value: income.waitRecommendCommission,
      open: to('SalesMembershipRewards', { filterType: FILTER.unsettled }),
    },
  ],
});

/** One settled month. */
export const createHistoryPanel = (income: CommissionStatistics, isRetailer: boolean): Panel => ({
  cells: [
    { title: isRetailer ? '实际结算总额' : '实际结算金额', value: income.beforeTaxAmount },
    { title: '个人所得税', value: income.taxAmount },
    { title: '佣金总额', value: income.commission },
    ...(isRetailer ? [] : [{ title: '曜推客贡献佣金总额', value: income.retailerCommission }]),
    { title: '会员奖励总额', value: income.recommendCommission },
    { title: '其他奖励', value: income.adjustAmount },
  ],
});
