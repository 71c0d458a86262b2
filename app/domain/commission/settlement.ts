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

/** A month is settled in one row; without it, or with several, there is nothing to tell yet. */
export const getSettlement = ({ data, total }: Paging<MonthlySettlement>) =>
  total === 1 && data[0] ? data[0] : emptySettlement;

/** Who never earned anything still has figures. */
export const emptyStatistics: CommissionStatistics = { totalCommission: 0, monthRank: 0 };
