import type { Fen } from 'app/core/format/money';
import type { PageQuery } from './paging';

/**
 * An entry in an account statement: income, a deduction or a withdrawal. Depending on the list, the amount is in `fee`,
 * `amount` or `flowFee`, and the time in `createdAt`, `settleDate` or `happenedAt`.
 */
export interface Bill {
  id: number;
  /** "1": settled income of a partner shop; `quorvelO2oSettleNewretail` has the details. */
  type?: string;
  /** 2: commission paid by a partner shop. */
  source?: number;
  /** Title from the server, for entries that the app has no text for. */
  remark?: string;
  /** Kind of entry, see `BillTitleMap`. Values above 2 are deductions. */
  flowType?: number;
  fee?: Fen;
  amount?: Fen;
  flowFee?: Fen;
  shopOrderId?: number;
  afterSaleId?: number;
  txSn?: string;
  createdAt?: number;
  settleDate?: number;
  happenedAt?: number;
  /** Only for withdrawals: JSON object with the bank name and account number. */
  extraJson?: string;
  quorvelO2oSettleNewretail?: {
    /** 1: for the brand's goods. Other values: for the shop's own goods. */
    type?: number;
    /** 1: payment for goods, 2: commission, 3: commission contributed by promoters, 4: member reward */
    feeType?: number;
  };
  /** Deductions from this entry. */
  deductionDtos?: Bill[];
}

/** Days in the form "YYYY-MM-DD". `endAt` is exclusive. */
export interface Period {
  startAt: string;
  endAt: string;
}

export interface BillQuery extends PageQuery, Partial<Period> {
  type?: number;
  /**
   * Filter of six flags, each "0" or "1": payments for goods, commission, promoter contributions, member rewards,
   * settled entries. The last flag is always "0".
   */
  typeStr?: string;
  /** 2: only commission paid by a partner shop. */
  source?: number | string;
}

export interface WalletLogQuery extends PageQuery {
  /** 1: credits, 2: withdrawals */
  type: 1 | 2;
  /** First day of the month, in the form "YYYY-MM-DD". */
  happenedAtStart: string;
}
