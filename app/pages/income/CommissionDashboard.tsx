import { HeaderButton } from 'app/components/screen/HeaderButton';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import type { ActionOf } from 'app/core/store/action';
import type { CommissionStatistics } from 'app/domain/commission';
import type { RootState } from 'app/models';
import type { Panel } from './DataPanel';
import { IncomePage } from './IncomePage';

interface CommissionDashboardProps {
  /** Loads the statistics into the Redux store. */
  action: ActionOf<'user/getFullBusinessInfo' | 'user/getO2OStatisticsInfo'>;
  selectStatistics: (state: RootState) => CommissionStatistics;
  getPanels: (statistics: CommissionStatistics) => readonly Panel[];
  openHistory: () => unknown;
}

/** Overview of a seller's commissions. It shows the stored amounts until new ones have loaded. */
export function CommissionDashboard({
  action,
  selectStatistics,
  getPanels,
  openHistory,
}: CommissionDashboardProps) {
  const request = useStoreRequest(action, selectStatistics, { refetchOn: 'focus' });
  return (
    <IncomePage
      title="我的佣金"
      rightButton={<HeaderButton onPress={openHistory}>历史佣金</HeaderButton>}
      request={request}
      getPanels={getPanels}
    />
  );
}
