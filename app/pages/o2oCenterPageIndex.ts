import { notBuiltPage, page } from 'app/core/navigation/page';

export const o2oCenterPageIndex = {
  O2OProtocol: page<import('./seller/O2OProtocol/O2OProtocol').Params>(() =>
    require('./seller/O2OProtocol/O2OProtocol'),
  ),

  O2OCenter: notBuiltPage,
  O2OCommissionRule: notBuiltPage,
  O2OHistoryCommission: notBuiltPage,
  O2ORecommendCommission: notBuiltPage,
  O2ORelatedOrder: notBuiltPage,
  O2ORuleDesc: notBuiltPage,
};
