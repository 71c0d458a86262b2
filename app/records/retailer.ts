import type { Fen } from 'app/core/format/money';

/** How a promoter stands; the sales of a month decide the grade of the next one. */
export interface RetailerRankInfo {
  /** 1 junior, 2 senior */
  grade: number;
  /** Sold this month. */
  instantSaleTotal: Fen;
  /** To sell in a month to become senior. */
  upSalesFee: Fen;
  /** To sell in a month to stay it. */
  demoteSalesFee: Fen;
  lastMonthTotal: Fen;
  /** On the first of this month: 1 became senior, 2 lost it, 3 stayed it. */
  levelAdjust: number;
}
