import type { MallState } from '../../state';
import { monthOf, nextMonth } from '../months';
import { amountsOf } from './amounts';
import { progressOf } from './progress';

/** What a promoter sells in a month to become senior, and to stay it. */
export const SALES_FOR = { senior: 2_000_000, staying: 1_000_000 };

export type Grade = 1 | 2;

/** What each promoter sold in each month, by when it was paid. */
export function salesByMonth(state: MallState): Map<string, number> {
  const sales = new Map<string, number>();
  for (const order of state.book.orders) {
    const { paidAt } = order.refererId ? progressOf(state, order) : {};
    if (!paidAt) continue;
    const key = `${order.refererId} ${monthOf(paidAt)}`;
    sales.set(key, (sales.get(key) ?? 0) + amountsOf(order).paidFee);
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
