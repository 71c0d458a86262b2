import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { VisitMetric } from 'app/domain/report';
import { MetricRow } from './MetricRow';
import { ReportTab } from './ReportTab';

const metrics: { name: VisitMetric; title: string }[] = [
  { name: 'pv', title: '浏览量' },
  { name: 'uv', title: '访客数' },
];

/** The numbers of visitors and page views. */
export function VisitAnalysisTab() {
  const { navigate } = useNavigation();
  const request = useStoreRequest(
    { type: 'dataCenter/getVisitAnalytic', payload: {} },
    ({ dataCenter }) => dataCenter.visitCenter,
    { refetchOn: 'stale' },
  );
  return (
    <ReportTab request={request} summaryAt={request.data?.summaryAt}>
      {({ data }) => {
        const total = data.find(({ subTerminal }) => subTerminal === 'ALL');
        return metrics.map(({ name, title }) => (
          <MetricRow
            key={name}
            title={title}
            today={total?.[name]}
            yesterday={total?.[`${name}Yesterday`]}
            onPress={() => navigate('DataVisitDetail', { type: name })}
          />
        ));
      }}
    </ReportTab>
  );
}
