import { page } from 'app/core/navigation/definePage';

export const dataCenterPageIndex = {
  DataAnalysis: page<import('./dataCenter/DataAnalysis/DataAnalysis').Params>(
    () => require('./dataCenter/DataAnalysis/DataAnalysis'),
    { path: 'data-center-analysis', needsLogin: 'reports', deepLinkParams: { activeTab: 'text' } },
  ),
  DataCenter: page(() => require('./dataCenter/DataCenter'), { path: 'data-center', needsLogin: 'reports' }),
  DataVisitDetail: page<import('./dataCenter/DataVisitDetail/DataVisitDetail').Params>(
    () => require('./dataCenter/DataVisitDetail/DataVisitDetail'),
    {
      path: 'data-center-visit-detail',
      needsLogin: 'reports',
      requiredParams: ['type'],
      deepLinkParams: { type: ['pv', 'uv'] },
    },
  ),
};
