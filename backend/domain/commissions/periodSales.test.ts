/** @jest-environment node */
import { createBackend } from '../../server';
import { findPerson } from '../accounts/people';
import { findOrder, getAfterSales } from '../ledger';
import { getPeriodEnd, toMonth } from '../months';
import { getOrderProgress } from '../orders/progress';
import { TEST_ORDERS } from '../seedOrders/testOrders';
import { getSellerIncome } from './income';
import { getSalesFee } from './periodSales';

test('what goes back in a later month was sold all the same', () => {
  const { state } = createBackend();
  const order = findOrder(state.ledger, TEST_ORDERS.halfReturned);
  const [{ times, fee }] = getAfterSales(state.ledger, order.id);
  const month = toMonth(getOrderProgress(state, order).paidAt ?? 0);
  const soldWhenBack = (refundedAt: number) => {
    times.refundedAt = refundedAt;
    return getSalesFee(state, order, month);
  };
  const all = soldWhenBack(getPeriodEnd(month));
  expect(soldWhenBack(getPeriodEnd(month) - 1)).toBe(all - fee);
  expect(all).toBeGreaterThan(fee);
  expect(getSalesFee(state, order, toMonth(getPeriodEnd(month)))).toBe(0);
});

test('who sold nothing has no rank', () => {
  const { state } = createBackend();
  expect(getSellerIncome(state, findPerson(state.people, 1007)).monthRank).toBeUndefined();
});
