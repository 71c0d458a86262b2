import type { Fen } from 'app/core/format/money';
import type { PageQuery } from './paging';

/** A movement of money: an earning, a deduction, a withdrawal. Each list of the server names its amount and time in its own field. */
export interface Bill {
  id: number;
  /** "1": a partner shop's earning. */
  type?: string;
  /** 2: commission that a partner shop pays. */
  source?: number;
  remark?: string;
  /** Above 2 it is a deduction. */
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
  /** Of a withdrawal: JSON with the bank and the account. */
  extraJson?: string;
  quorvelO2oSettleNewretail?: {
    /** 1: the maker's goods. */
    type?: number;
    /** 1 goods, 2 commission, 3 contributed by promoters, 4 reward for a member */
    feeType?: number;
  };
  /** What was deducted from it. */
  deductionDtos?: Bill[];
}

/** Days are "YYYY-MM-DD"; the last one doesn't count any more. */
export interface Period {
  startAt: string;
  endAt: string;
}

export interface BillQuery extends PageQuery, Partial<Period> {
  type?: number;
  /** A "1" each for goods, commission, contribution, reward and for what is settled; the last sign is always "0". */
  typeStr?: string;
  source?: number | string;
}

export interface WalletLogQuery extends PageQuery {
  /** 1 what came in, 2 withdrawals */
  type: 1 | 2;
  happenedAtStart: string;
}
