import type { CommissionStatistics, MonthlySettlement } from 'app/domain/commission';
import type { Paging } from 'app/domain/paging';

const emptySettlement: MonthlySettlement = {
  cumulateFee: 0,
  monthCumulateFeeWithoutVip: 0,
  commission: 0,
  adjustAmount: 0,
  beforeTaxAmount: 0,
  finalCommission: 0,
  taxAmount: 0,
};

/**
 * Returns the settlement of a month. The server sends exactly one row for a settled month; otherwise all amounts are 0.
 */
export const getSettlement = ({ data, total }: Paging<MonthlySettlement>) =>
  total === 1 && data[0] ? data[0] : emptySettlement;

/** Fallback for users who have never earned a commission, because the server sends no statistics for them. */
export const emptyStatistics: CommissionStatistics = { totalCommission: 0, monthRank: 0 };
