import { definePage } from 'app/core/navigation/definePage';

export const dataCenterPageIndex = {
  DataAnalysis: definePage<import('./dataCenter/DataAnalysis/DataAnalysis').Params>(
    () => require('./dataCenter/DataAnalysis/DataAnalysis'),
    { path: 'data-center-analysis', needsLogin: 'reports', deepLinkParams: { activeTab: 'text' } },
  ),
  DataCenter: definePage(() => require('./dataCenter/DataCenter'), {
    path: 'data-center',
    needsLogin: 'reports',
  }),
  DataVisitDetail: definePage<import('./dataCenter/DataVisitDetail/DataVisitDetail').Params>(
    () => require('./dataCenter/DataVisitDetail/DataVisitDetail'),
    {
      path: 'data-center-visit-detail',
      needsLogin: 'reports',
      requiredParams: ['type'],
      deepLinkParams: { type: ['pv', 'uv'] },
    },
  ),
};
