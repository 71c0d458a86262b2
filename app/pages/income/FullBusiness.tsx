import type { ScreenProps } from 'app/core/navigation/definePage';
import { CommissionDashboard } from './CommissionDashboard';
import { createMemberRewardsPanel, createMyShopMyCommissionPanel, createTotalIncomePanel } from './panels';

/** An employee's commissions on sales and rewards for new members. */
export default function FullBusiness({ navigation }: ScreenProps) {
  return (
    <CommissionDashboard
      action={{ type: 'user/getFullBusinessInfo' }}
      selectStatistics={({ user }) => user.fullBusinessInfo}
      openHistory={() => navigation.navigate('HistoryCommission')}
      getPanels={(statistics) => [
        { ...createTotalIncomePanel(statistics), tip: undefined },
        { ...createMyShopMyCommissionPanel(statistics, false), title: '销售佣金' },
        createMemberRewardsPanel(statistics),
      ]}
    />
  );
}
