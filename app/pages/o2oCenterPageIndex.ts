import { notBuiltPage, page } from 'app/core/navigation/page';

export const o2oCenterPageIndex = {
  O2OProtocol: notBuiltPage,

  O2OCenter: page(() => require('./income/O2OCenter')),
  O2OCommissionRule: notBuiltPage,
  O2OHistoryCommission: page(() => require('./income/O2OHistoryCommission')),
  O2ORecommendCommission: notBuiltPage,
  O2ORelatedOrder: notBuiltPage,
  O2ORuleDesc: notBuiltPage,
};
