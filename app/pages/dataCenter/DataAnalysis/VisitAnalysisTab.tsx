import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useLoadState } from 'app/core/store/hooks';
import type { VisitFigure } from 'app/records/report';
import { FigureRow } from './FigureRow';
import { ReportTab } from './ReportTab';

const figures: { name: VisitFigure; title: string }[] = [
  { name: 'pv', title: '浏览量' },
  { name: 'uv', title: '访客数' },
];

/** How many came, and how much they looked at. */
export function VisitAnalysisTab() {
  const { navigate } = useNavigation();
  const visitCenter = useAppState(({ dataCenter }) => dataCenter.visitCenter);
  const request = useLoadState({ type: 'dataCenter/getVisitAnalytic', payload: {} });
  return (
    <ReportTab question={request} answer={visitCenter} summaryAt={visitCenter?.summaryAt}>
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
