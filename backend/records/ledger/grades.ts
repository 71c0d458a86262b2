import type { RetailerRankInfo } from 'app/records/retailer';
import type { MallState } from '../../state';
import { monthOf, nextMonth, startOf } from '../months';
import { writeSales } from './past';
import { progressOf } from './progress';
import { soldIn } from './sold';

/** What a promoter sells in a month to become senior, and to stay it. */
export const SALES_FOR = { senior: 2_000_000, staying: 1_000_000 };

export type Grade = 1 | 2;

/** What each seller sold in each month, by when it was paid. */
export function salesByMonth(state: MallState): Map<string, number> {
  writeSales(state);
  const sales = new Map<string, number>();
  for (const order of state.book.orders) {
    const { paidAt } = order.refererId ? progressOf(state, order) : {};
    if (!paidAt) continue;
    const key = `${order.refererId} ${monthOf(paidAt)}`;
    sales.set(key, (sales.get(key) ?? 0) + soldIn(state, order, monthOf(paidAt)));
  }
  return sales;
}

/** On the first of each month the sales of the last one decide. */
export function gradeAt(state: MallState, sales: Map<string, number>, promoterId: number, at: number): Grade {
  const began = state.book.ties.find((tie) => tie.promoterId === promoterId)?.accepted;
  let grade: Grade = 1;
  for (let month = monthOf(began ?? at); month < monthOf(at); month = nextMonth(month)) {
    const sold = sales.get(`${promoterId} ${month}`) ?? 0;
    grade = sold >= (grade === 1 ? SALES_FOR.senior : SALES_FOR.staying) ? 2 : 1;
  }
  return grade;
}

/** What became of the grade on the first of this month: 1 won, 2 lost, 3 kept; a junior who stays it hears nothing. */
const changeOf = (before: Grade, after: Grade) =>
  before === after ? (after === 2 ? 3 : 0) : after === 2 ? 1 : 2;

export function rankOf(state: MallState, promoterId: number): RetailerRankInfo {
  const sales = salesByMonth(state);
  const now = state.now();
  const lastMonth = startOf(monthOf(now)) - 1;
  const soldIn = (at: number) => sales.get(`${promoterId} ${monthOf(at)}`) ?? 0;
  const grade = gradeAt(state, sales, promoterId, now);
  return {
    grade,
    instantSaleTotal: soldIn(now),
    upSalesFee: SALES_FOR.senior,
    demoteSalesFee: SALES_FOR.staying,
    lastMonthTotal: soldIn(lastMonth),
    levelAdjust: changeOf(gradeAt(state, sales, promoterId, lastMonth), grade),
  };
}
