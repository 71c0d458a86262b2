import { HeaderButton } from 'app/components/screen/HeaderButton';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useAppState } from 'app/core/store/hooks';
import { IncomePage } from './IncomePage';
import {
  createMemberRewardsPanel,
  createMyShopMyCommissionPanel,
  createRetailerContributionCommissionPanel,
  createTotalIncomePanel,
} from './panels';

/** The income of an employee or a promoter. */
export default function MyShopIncomes({ navigation }: ScreenProps) {
  const isRetailer = useAppState(({ user }) => user.isRetailer);
  const request = useActionRequest(
    { type: 'wallet/getIncomesStatistics', payload: {} },
    { refetchOn: 'focus' },
  );
  return (
    <IncomePage
      title="我的收入"
      rightButton={
        !isRetailer && (
          <HeaderButton onPress={() => navigation.navigate('IncomesHistoryMinShop')}>历史收入</HeaderButton>
        )
      }
      request={request}
      getPanels={(income) => [
        createTotalIncomePanel(income),
        createMyShopMyCommissionPanel(income, isRetailer),
        ...(isRetailer ? [] : [createRetailerContributionCommissionPanel(income)]),
        createMemberRewardsPanel(income),
      ]}
    />
  );
}
