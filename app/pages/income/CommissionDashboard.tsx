import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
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
export const CommissionDashboard = ({ load, figures, panelsOf, openHistory }: CommissionDashboardProps) => (
  <IncomePage
    title="我的佣金"
    rightButton={
      <TouchableOpacity hitSlop={space.md} onPress={openHistory}>
        <Text style={font.aside}>历史佣金</Text>
      </TouchableOpacity>
    }
    question={{ ...useLoad(load), answer: figures }}
    panelsOf={panelsOf}
  />
);
