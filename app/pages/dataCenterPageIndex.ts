import { page } from 'app/core/navigation/page';

export const dataCenterPageIndex = {
  DataAnalysis: page<import('./dataCenter/DataAnalysis/DataAnalysis').Params>(() =>
    require('./dataCenter/DataAnalysis/DataAnalysis'),
  ),
  DataCenter: page(() => require('./dataCenter/DataCenter')),
  DataVisitDetail: page<import('./dataCenter/DataVisitDetail/DataVisitDetail').Params>(
    () => require('./dataCenter/DataVisitDetail/DataVisitDetail'),
    { needs: ['type'] },
  ),
};
