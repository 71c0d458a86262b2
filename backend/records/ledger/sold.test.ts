/** @jest-environment node */
import { createMall } from '../../server';
import { endOf, monthOf } from '../months';
import { personById } from '../people';
import { afterSalesOf, orderById } from './book';
import { ORDER_CASES } from './cases';
import { salesIncome } from './income';
import { progressOf } from './progress';
import { soldIn } from './sold';

test('what goes back in a later month was sold all the same', () => {
  const { state } = createMall();
  const order = orderById(state.book, ORDER_CASES.halfReturned);
  const [{ times, fee }] = afterSalesOf(state.book, order.id);
  const month = monthOf(progressOf(state, order).paidAt ?? 0);
  // Moves the refund of the same request and counts again, so the two results differ by nothing
  // but that moment.
  const soldWhenBack = (refundedAt: number) => {
    times.refundedAt = refundedAt;
    return soldIn(state, order, month);
  };
  // The end of a month is the first moment of the next one, and soldLinesIn looks one tick before
  // it, so this refund is still unknown to the month.
  const all = soldWhenBack(endOf(month));
  expect(soldWhenBack(endOf(month) - 1)).toBe(all - fee);
  expect(all).toBeGreaterThan(fee);
  // The sale belongs to the month of payment alone; the month of the refund shows 0, not a minus.
  expect(soldIn(state, order, monthOf(endOf(month)))).toBe(0);
});

test('who sold nothing has no rank', () => {
  const { state } = createMall();
  expect(salesIncome(state, personById(state.people, 1007)).monthRank).toBeUndefined();
});
