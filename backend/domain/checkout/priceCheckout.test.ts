/** @jest-environment node */
import { createState } from '../../state';
import { getMaxRefund, getRefundable } from '../afterSales/refundable';
import { getOrderAmounts, getPaidFee } from '../orders/amounts';
import { getDeliveryRegion } from '../regions';
import { seededChoice, seededNumber } from '../seededRandom';
import { chooseSelectedOrBest, priceCheckout } from './priceCheckout';
import { splitAmount } from './splitAmount';

/**
 * The random values are derived from names that contain the round, so a failing round can be
 * repeated.
 */
const ROUNDS = 200;
/**
 * Item IDs. The first variant of an item has the ID `item * 100 + 1`, for example 1010301 for
 * 10103.
 */
const GOODS = [10103, 11103, 12101, 15101, 16102, 16103, 95001, 95002];

test('`splitAmount` returns parts that add up to the amount, none greater than its weight', () => {
  for (let round = 0; round < ROUNDS; round += 1) {
    const weights = Array.from({ length: seededNumber(`count ${round}`, 1, 7) }, (_, index) =>
      seededNumber(`weight ${round} ${index}`, 0, 9_999_999),
    );
    const all = weights.reduce((sum, weight) => sum + weight);
    // The amount stays within the sum of the weights, because otherwise no split could keep each
    // part within its weight.
    const amount = seededNumber(`amount ${round}`, 0, all);
    const parts = splitAmount(amount, weights);
    expect(parts.reduce((sum, part) => sum + part)).toBe(all ? amount : 0);
    expect(parts.every((part, index) => part >= 0 && part <= weights[index])).toBe(true);
  }
});

test('`priceCheckout` splits each discount completely between the lines, and no line costs less than 0', () => {
  const state = createState();
  const [buyer] = state.people;
  const context = { state, buyer, region: getDeliveryRegion(undefined) };
  for (let round = 0; round < ROUNDS; round += 1) {
    const lines = Array.from({ length: seededNumber(`lines ${round}`, 1, 5) }, (_, index) => ({
      skuId: seededChoice(`goods ${round} ${index}`, GOODS) * 100 + 1,
      quantity: seededNumber(`quantity ${round} ${index}`, 1, 5),
      services: [],
    }));
    // Must stay within what the cheapest combination of `GOODS` accepts, because `payWithPoints`
    // throws if there are more points than the lines can take.
    const points = seededNumber(`points ${round}`, 0, 250);
    // No promotion is selected, so the best available one is applied at each level.
    const price = priceCheckout(context, { shops: [{ shopId: 1, lines }], points }, chooseSelectedOrBest);
    const [shop] = price.shops;
    const amounts = getOrderAmounts(shop);
    // Compares the cuts added up over the lines with the discounts before they were split, so a
    // lost or doubled unit of rounding shows up.
    expect(amounts).toMatchObject({
      shop: shop.discount?.cut ?? 0,
      platform: price.discount?.cut ?? 0,
      points,
    });
    expect(shop.lines.every((line) => getPaidFee(line) >= 0)).toBe(true);
  }
});

// Covers rounding when a line's price can't be divided evenly between its pieces.
test('returning a line piece by piece refunds exactly the amount paid', () => {
  const state = createState();
  const order = state.ledger.orders.find(({ id }) => id === 800_103);
  if (!order) throw new Error('no order');
  const [line] = order.lines;
  // Seven pieces at 1000 with a shop cut of 1 cost 6999, which isn't divisible by 7. Refunding 999
  // for each piece would return only 6993, so the remaining 6 must come back along the way.
  Object.assign(line, { quantity: 7, price: 1000, cuts: { ...line.cuts, item: 0, platform: 0, shop: 1 } });
  const paid = getPaidFee(line);
  let back = 0;
  for (let piece = 1; piece <= 7; piece += 1) {
    const fee = getMaxRefund(getRefundable(state, order).get(line.id) ?? { quantity: 0, fee: 0 }, 1);
    // Each refund is recorded before the next one is calculated, because `getRefundable` works out
    // from the state what is left.
    state.ledger.afterSales.push({
      id: piece,
      orderId: order.id,
      requestedAt: piece,
      requestedBy: 'buyer',
      type: 3,
      isWholeOrder: false,
      quantities: { [line.id]: 1 },
      fee,
      reason: 1,
      note: '',
      images: [],
      times: { refundedAt: piece },
    });
    back += fee;
  }
  expect(back).toBe(paid);
  // After the last piece, neither pieces nor money may be left to refund.
  expect(getRefundable(state, order).get(line.id)).toEqual({ quantity: 0, fee: 0 });
});
