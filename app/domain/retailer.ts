import type { Fen } from 'app/core/format/money';
import type { PageQuery } from './paging';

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

/** Somebody who promotes for a shop. */
export interface Retailer {
  /** Of the tie to the shop. */
  id: number;
  refererId: number;
  phoneNumber?: string;
  /** 1 junior, else senior */
  grade: number;
  orderQuantity: number;
  orderCommission: Fen;
}

/** Somebody who wants to. */
export interface RetailerApplication {
  id: number;
  phoneNumber?: string;
  userName?: string;
  createdAt: number;
}

/** Rules are one picture, whose address may lack its scheme. */
export interface PushRule {
  values?: { value?: string }[];
}

export interface RetailerOrderQuery extends PageQuery {
  /** 1 this month, 2 the last one, 3 not settled yet */
  filterType?: number | string;
  referType?: number | string;
}
