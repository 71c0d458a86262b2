import type { Fen } from 'app/core/format/money';
import type { PageQuery } from './paging';

/** A promoter's grade and sales. The sales of a month decide the grade of the next month. */
export interface RetailerRankInfo {
  /** 1: junior, 2: senior */
  grade: number;
  /** Sales of this month. */
  instantSaleTotal: Fen;
  /** Monthly sales that a junior needs to become a senior. */
  upSalesFee: Fen;
  /** Monthly sales that a senior needs to remain one. */
  demoteSalesFee: Fen;
  /** Sales of last month. */
  lastMonthTotal: Fen;
  /** Change of grade on the first of this month. 1: became a senior, 2: lost the grade, 3: stayed a senior */
  levelAdjust: number;
}

/** A promoter of a shop. */
export interface Retailer {
  /** ID of the relation between promoter and shop; `refererId` is the promoter's user ID. */
  id: number;
  refererId: number;
  phoneNumber?: string;
  /** 1: junior; otherwise senior */
  grade: number;
  orderQuantity: number;
  orderCommission: Fen;
}

/** A user's application to become a promoter. */
export interface RetailerApplication {
  id: number;
  phoneNumber?: string;
  userName?: string;
  createdAt: number;
}

/** The rules for promoters, as a single image. Its URL may lack the scheme. */
export interface PushRule {
  values?: { value?: string }[];
}

export interface RetailerOrderQuery extends PageQuery {
  /** 1: this month, 2: last month, 3: not settled yet */
  filterType?: number | string;
  referType?: number | string;
}
