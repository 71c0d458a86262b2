/*
 * Checks who earns the commission, how order lines become an array, and which purchases count as
 * the user's own; each case spreads a few fields over the shared `order`.
 */
import type { ShareOrder, ShareSkuOrder } from 'app/domain/commission';
import { type CommissionList, getEarnings, getShareOrderLines, isSelfPurchase } from './shareOrder';

/**
 * Each status is its amount divided by 100, so mixing the fields of two earners fails the test.
 */
const order: ShareOrder = {
  id: 1,
  orderId: 1,
  shopCommission: 100,
  shopCommissionStatus: 1,
  refererCommission: 200,
  refererCommissionStatus: 2,
  retailerCommission: 300,
  retailerCommissionStatus: 3,
};

// `relationOrder` looks only at `refererType`, the other lists only at `userIsRetailer`; the
// second and third rows set the field that must be ignored.
test.each<[CommissionList, Partial<ShareOrder>, number]>([
  ['relationOrder', { refererType: 9 }, 200],
  ['relationOrder', { refererType: 3, userIsRetailer: true }, 100],
  ['retailerOrder', { refererType: 9 }, 100],
  ['retailerOrder', { userIsRetailer: true }, 300],
  ['payCommissionOrder', { refererType: 9 }, 100],
])('getEarnings in the list %s, for %j, returns a commission of %d', (list, orderFields, commission) => {
  expect(getEarnings(list, { ...order, ...orderFields })).toEqual({ commission, status: commission / 100 });
});

test('getShareOrderLines accepts a single refunded line and an array of lines', () => {
  const line = { skuOrderId: 7, quantity: 1, fee: 900 } as ShareSkuOrder;
  expect(getShareOrderLines({ ...order, shareSkuOrder: line }, true)).toEqual([line]);
  expect(getShareOrderLines({ ...order, shareSkuOrder: [line, line] }, true)).toEqual([line, line]);
  // A refund without `shareSkuOrder` has no lines, even if `skuOrders` is filled.
  expect(getShareOrderLines({ ...order, skuOrders: [line] }, true)).toEqual([]);
});

// IDs match across strings and numbers, but two missing IDs must not match each other.
test.each([
  [{ buyerId: '12' }, 12, true],
  [{ buyerId: 12, refererId: '12' }, 5, true],
  [{ buyerId: 12, refererId: 13 }, 5, false],
  [{}, '', false],
])('isSelfPurchase with %j, seen by user %j, is %j', (ids, viewerId, expected) => {
  expect(isSelfPurchase({ ...order, ...ids }, viewerId)).toBe(expected);
});
