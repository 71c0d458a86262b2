import { definePage } from 'app/core/navigation/definePage';

export const o2oCenterPageIndex = {
  O2OProtocol: definePage<import('./seller/O2OProtocol/O2OProtocol').Params>(
    () => require('./seller/O2OProtocol/O2OProtocol'),
    { path: 'o2o-protocol', deepLinkParams: { source: 'text' } },
  ),

  O2OCenter: definePage(() => require('./income/O2OCenter')),
  O2OCommissionRule: definePage(() => require('./commission/O2OCommissionRule')),
  O2OHistoryCommission: definePage(() => require('./income/O2OHistoryCommission')),
  O2ORecommendCommission: definePage<import('./commission/O2ORecommendCommission').Params>(
    () => require('./commission/O2ORecommendCommission'),
    { deepLinkParams: { filterType: 'text', currentTab: 'text' } },
  ),
  O2ORelatedOrder: definePage<import('./commission/O2ORelatedOrder/O2ORelatedOrder').Params>(
    () => require('./commission/O2ORelatedOrder/O2ORelatedOrder'),
    { deepLinkParams: { filterType: 'text', buyerId: 'text', orderId: 'text', currentTab: 'text' } },
  ),
  O2ORuleDesc: definePage(() => require('./commission/O2ORuleDesc')),
};
