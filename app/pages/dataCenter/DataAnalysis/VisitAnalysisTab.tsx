import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { VisitFigure } from 'app/domain/report';
import { FigureRow } from './FigureRow';
import { ReportTab } from './ReportTab';

const figures: { name: VisitFigure; title: string }[] = [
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
        return figures.map(({ name, title }) => (
          <FigureRow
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
