import type { RetailerRankInfo } from 'app/domain/retailer';
import type { BackendState } from '../../state';
import { getMonthStart, getNextMonth, toMonth } from '../months';
import { getOrderProgress } from '../orders/progress';
import { createPastSales } from '../seedOrders/randomPastOrders';
import { getSalesFee } from './periodSales';

/** The monthly sales in fen that a promoter needs to become senior, and to remain senior. */
export const GRADE_THRESHOLDS = { senior: 2_000_000, staying: 1_000_000 };

export type PromoterGrade = 1 | 2;

/** The sales of each seller and month, by the date of the payment. The keys look like "1004 2027-01". */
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

/** Returns the promoter's grade. It changes on the first of a month, depending on the sales of the previous month. */
export function getGrade(
  state: BackendState,
  sales: Map<string, number>,
  promoterId: number,
  at: number,
): PromoterGrade {
  const began = state.ledger.promoterAssignments.find(
    (assignment) => assignment.promoterId === promoterId,
  )?.acceptedAt;
  let grade: PromoterGrade = 1;
  for (let month = toMonth(began ?? at); month < toMonth(at); month = getNextMonth(month)) {
    const sold = sales.get(`${promoterId} ${month}`) ?? 0;
    grade = sold >= (grade === 1 ? GRADE_THRESHOLDS.senior : GRADE_THRESHOLDS.staying) ? 2 : 1;
  }
  return grade;
}

/**
 * Returns the change of the grade at the start of this month: 1 promoted, 2 demoted, 3 still senior. Promoters who are
 * still junior get no message from the app, so it is 0 for them.
 */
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
