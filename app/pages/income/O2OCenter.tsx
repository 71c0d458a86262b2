import type { ScreenProps } from 'app/core/navigation/definePage';
import type { CommissionStatistics } from 'app/domain/commission';
import { CommissionDashboard } from './CommissionDashboard';
import type { Panel } from './DataPanel';
import { getRewardAmounts, getSettlementCells, openScreen } from './panels';

const getPanels = (statistics: CommissionStatistics): Panel[] => [
  {
    isLarge: true,
    cells: [
      { title: '上月佣金总额', value: statistics.lastCumulateAll, isDue: true },
      { title: '本月预估佣金总额', value: statistics.totalCommission, isDue: true },
    ],
  },
  {
    title: '销售佣金',
    cells: [
      ...getSettlementCells(
        '佣金',
        {
          lastMonth: statistics.lastMonthCommission,
          thisMonth: statistics.commission,
          waiting: statistics.waitCommission,
        },
        (filterType) => openScreen('O2ORelatedOrder', { filterType }),
      ),
      { title: '累计已结算佣金', value: statistics.cumulateCommission },
      { title: '年累计销售额', value: statistics.cumulateFee },
      { title: '月累计销售额', value: statistics.monthCumulateFee },
    ],
  },
  {
    title: '会员佣金',
    cells: getSettlementCells('佣金', getRewardAmounts(statistics), (filterType) =>
      openScreen('O2ORecommendCommission', { filterType }),
    ),
  },
];

/** A partner shop's commissions on sales and for new members. */
export default function O2OCenter({ navigation }: ScreenProps) {
  return (
    <CommissionDashboard
      action={{ type: 'user/getO2OStatisticsInfo' }}
      selectStatistics={({ user }) => user.o2oStatisticsInfo}
      openHistory={() => navigation.navigate('O2OHistoryCommission')}
      getPanels={getPanels}
    />
  );
}
