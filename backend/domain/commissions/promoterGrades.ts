import type { RetailerRankInfo } from 'app/domain/retailer';
import type { BackendState } from '../../state';
import { getMonthStart, getNextMonth, toMonth } from '../months';
import { getOrderProgress } from '../orders/progress';
import { createPastSales } from '../seedOrders/randomPastOrders';
import { getSalesFee } from './periodSales';

/** What a promoter sells in a month to become senior, and to stay it. */
export const GRADE_THRESHOLDS = { senior: 2_000_000, staying: 1_000_000 };

export type PromoterGrade = 1 | 2;

/** What each seller sold in each month, by when it was paid. */
export function getSalesByMonth(state: BackendState): Map<string, number> {
  createPastSales(state);
  const sales = new Map<string, number>();
  for (const order of state.ledger.orders) {
    const { paidAt } = order.refererId ? getOrderProgress(state, order) : {};
    if (!paidAt) continue;
    const key = `${order.refererId} ${toMonth(paidAt)}`;
    sales.set(key, (sales.get(key) ?? 0) + getSalesFee(state, order, toMonth(paidAt)));
  }
  return sales;
}

/** On the first of each month the sales of the last one decide. */
export function getGrade(
  state: BackendState,
  sales: Map<string, number>,
  promoterId: number,
  at: number,
): PromoterGrade {
  const began = state.ledger.promoterAssignments.find(
    (assignment) => assignment.promoterId === promoterId,
  )?.accepted;
  let grade: PromoterGrade = 1;
  for (let month = toMonth(began ?? at); month < toMonth(at); month = getNextMonth(month)) {
    const sold = sales.get(`${promoterId} ${month}`) ?? 0;
    grade = sold >= (grade === 1 ? GRADE_THRESHOLDS.senior : GRADE_THRESHOLDS.staying) ? 2 : 1;
  }
  return grade;
}

/** What became of the grade on the first of this month: 1 won, 2 lost, 3 kept; a junior who stays it hears nothing. */
const getGradeChange = (before: PromoterGrade, after: PromoterGrade) =>
  before === after ? (after === 2 ? 3 : 0) : after === 2 ? 1 : 2;

export function toRankInfo(state: BackendState, promoterId: number): RetailerRankInfo {
  const sales = getSalesByMonth(state);
  const now = state.now();
  const lastMonth = getMonthStart(toMonth(now)) - 1;
  const soldIn = (at: number) => sales.get(`${promoterId} ${toMonth(at)}`) ?? 0;
  const grade = getGrade(state, sales, promoterId, now);
  return {
    grade,
    instantSaleTotal: soldIn(now),
    upSalesFee: GRADE_THRESHOLDS.senior,
    demoteSalesFee: GRADE_THRESHOLDS.staying,
    lastMonthTotal: soldIn(lastMonth),
    levelAdjust: getGradeChange(getGrade(state, sales, promoterId, lastMonth), grade),
  };
}
