import { notBuiltPage } from 'app/core/navigation/page';

export const o2oCenterPageIndex = {
  O2OProtocol: notBuiltPage,

  O2OCenter: notBuiltPage,
  O2OCommissionRule: notBuiltPage,
  O2OHistoryCommission: notBuiltPage,
  O2ORecommendCommission: notBuiltPage,
  O2ORelatedOrder: notBuiltPage,
  O2ORuleDesc: notBuiltPage,
};
