import type { Fen } from 'app/core/format/money';
import type { ParamsArgument } from 'app/core/navigation/actions';
import type { Navigation } from 'app/core/navigation/navigation';
import type { CommissionStatistics } from 'app/domain/commission';
import type { SettleStatistic } from 'app/domain/shopIncome';
import type { RouteName } from 'app/pages';
import type { Cell, Panel } from './DataPanel';

const TIP =
  '说明：上月收入及本月预估收入流水账单请点击金额看账单详情，本月预估佣金与本月预估激励受退款影响，流水明细与统计金额展示可能会有差异，请以总收入明细为准。';

type OpenScreen = Cell['open'];

export const openScreen =
  <Name extends RouteName>(...target: [Name, ...ParamsArgument<Name>]): OpenScreen =>
  ({ navigate }: Navigation) =>
    navigate(...target);

export const createTotalIncomePanel = (
  total: SettleStatistic | CommissionStatistics,
  openLast?: OpenScreen,
  openCurrent?: OpenScreen,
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

interface SettlementAmounts {
  lastMonth?: Fen;
  thisMonth?: Fen;
  waiting?: Fen;
}

/**
 * Returns cells for last month's, this month's and the unsettled amount. Tapping one opens the list, filtered
 * accordingly.
 */
export const getSettlementCells = (
  kind: '佣金' | '奖励',
  { lastMonth, thisMonth, waiting }: SettlementAmounts,
  openList: (filterType: 1 | 2 | 3) => OpenScreen,
): [due: Cell, estimated: Cell, waiting: Cell] => [
  { title: `上月应得${kind}`, value: lastMonth, isDue: true, open: openList(2) },
  { title: `本月预估${kind}`, value: thisMonth, open: openList(1) },
  { title: `暂未结算${kind}`, value: waiting, open: openList(3) },
];

export function createMyShopMyCommissionPanel(income: CommissionStatistics, isRetailer: boolean): Panel {
  const { lastMonthCommission: lastMonth, commission: thisMonth, waitCommission } = income;
  const [due, estimated, waiting] = getSettlementCells(
    '佣金',
    { lastMonth, thisMonth, waiting: waitCommission },
    (filterType) => openScreen('SalesOrderRelated', { filterType }),
  );
  return {
    title: '我的佣金',
    cells: [
      due,
      estimated,
      { title: '上月销售额', value: income.lastMonthCumulateFee },
      { title: '本月销售额', value: income.monthCumulateFee },
      waiting,
      ...(isRetailer ? [] : [{ title: '本月销售排名', text: String(income.monthRank ?? '') }]),
    ],
  };
}

export const createRetailerContributionCommissionPanel = (income: CommissionStatistics): Panel => ({
  title: '曜推客贡献佣金',
  cells: [
    ...getSettlementCells(
      '佣金',
      {
        lastMonth: income.retailerLastMonthCommission,
        thisMonth: income.retailerCommission,
        waiting: income.retailerWaitCommission,
      },
      (filterType) => openScreen('RetailerOrder', { filterType, referType: 9 }),
    ),
    { title: '本月销售额', value: income.retailerFee },
  ],
});

/** Returns the rewards for new members. */
export const getRewardAmounts = (income: CommissionStatistics): SettlementAmounts => ({
  lastMonth: income.lastMonthRecommendCommission,
  thisMonth: income.recommendCommission,
  waiting: income.waitRecommendCommission,
});

export const createMemberRewardsPanel = (income: CommissionStatistics): Panel => ({
  title: '会员奖励',
  cells: getSettlementCells('奖励', getRewardAmounts(income), (filterType) =>
    openScreen('SalesMembershipRewards', { filterType }),
  ),
});

/** Returns a panel with the payout for a past month. */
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
