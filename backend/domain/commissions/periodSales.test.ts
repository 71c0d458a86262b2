/** @jest-environment node */
import { createBackend } from '../../server';
import { findPerson } from '../accounts/people';
import { findOrder, getAfterSales } from '../ledger';
import { getPeriodEnd, toMonth } from '../months';
import { getOrderProgress } from '../orders/progress';
import { TEST_ORDERS } from '../seedOrders/testOrders';
import { getSellerIncome } from './income';
import { getSalesFee } from './periodSales';

test('a refund reduces the sales of the month of the payment only if it is completed in that month', () => {
  const { state } = createBackend();
  const order = findOrder(state.ledger, TEST_ORDERS.halfReturned);
  const [{ times, fee }] = getAfterSales(state.ledger, order.id);
  const month = toMonth(getOrderProgress(state, order).paidAt ?? 0);
  const soldWhenBack = (refundedAt: number) => {
    // The test relies on `times` being the ledger's own object, so that `getSalesFee` sees the new
    // date.
    times.refundedAt = refundedAt;
    return getSalesFee(state, order, month);
  };
  // The period's end is already outside the month, because `getSoldLines` looks at the state one
  // millisecond earlier. This refund therefore changes nothing and gives the full sales.
  const all = soldWhenBack(getPeriodEnd(month));
  expect(soldWhenBack(getPeriodEnd(month) - 1)).toBe(all - fee);
  expect(all).toBeGreaterThan(fee);
  // The next month gets no negative sales for the refund, since the order wasn't paid in it.
  expect(getSalesFee(state, order, toMonth(getPeriodEnd(month)))).toBe(0);
});

// Without this rule, they would be ranked right behind all employees who sold something.
test('an employee without sales has no rank', () => {
  const { state } = createBackend();
  expect(getSellerIncome(state, findPerson(state.people, 1007)).monthRank).toBeUndefined();
});
