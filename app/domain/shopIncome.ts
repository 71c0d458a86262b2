import type { Fen } from 'app/core/format/money';

/** Income and payments of a partner shop. */
export type SettleStatistic = Partial<
  Record<
    | 'lastCumulateAll'
    | 'lastMonthTotalFee'
    | 'totalCommission'
    | 'thisMonthTotalFee'
    | 'lastMonthRebate'
    | 'thisMonthRebate'
    | 'waitSettleRebate'
    | 'sumAlreadyRebateFee'
    | 'lastMonthRetailerContributionRebate'
    | 'thisMonthRetailerContributionRebate'
    | 'waitSettleRetailerContributionRebate'
    | 'lastMonthReward'
    | 'thisMonthReward'
    | 'waitSettleReward'
    | 'lastMonthPaymentRebate'
    | 'thisMonthPaymentRebate'
    | 'waitPaymentRebate'
    | 'lastMonthSaleFee'
    | 'thisMonthSaleFee'
    | 'waitMonthSaleFee'
    | 'lastMonthQuorvelSaleFee'
    | 'thisMonthQuorvelSaleFee'
    | 'yearSaleFee'
    | 'monthSaleFee',
    Fen
  >
>;
