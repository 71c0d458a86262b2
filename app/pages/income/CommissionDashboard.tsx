import { HeaderButton } from 'app/components/HeaderButton';
import { useReturn } from 'app/core/navigation/useReturn';
import type { ActionOf } from 'app/core/store/action';
import { useLoad } from 'app/core/store/hooks';
import type { CommissionStatistics } from 'app/records/commission';
import type { Panel } from './DataPanel';
import { IncomePage } from './IncomePage';

interface CommissionDashboardProps {
  /** Loads the figures into the state. */
  load: ActionOf<'user/getFullBusinessInfo' | 'user/getO2OStatisticsInfo'>;
  figures: CommissionStatistics;
  panelsOf: (figures: CommissionStatistics) => readonly Panel[];
  openHistory: () => unknown;
}

/** The commissions of a seller at a glance, the last known ones at once. */
export function CommissionDashboard({ load, figures, panelsOf, openHistory }: CommissionDashboardProps) {
  const question = useLoad(load);
  useReturn(question.askAgain);
  return (
    <IncomePage
      title="我的佣金"
      rightButton={<HeaderButton onPress={openHistory}>历史佣金</HeaderButton>}
      question={{ ...question, answer: figures }}
      panelsOf={panelsOf}
    />
  );
}
