/** @jest-environment node */
import { createState } from '../../state';
import { deliveryRegion } from '../regions';
import { seeded, seededOf } from '../seeded';
import { amountsOf, paidFeeOf } from './amounts';
import { orBest, priced } from './price';
import { mostFor, restsOf } from './refundable';
import { split } from './split';

const ROUNDS = 200;
/**
 * Item ids; the first sku of each is the id times 100 plus 1, so 10103 becomes 1010301.
 */
const GOODS = [10103, 11103, 12101, 15101, 16102, 16103, 95001, 95002];

test('the parts of an amount make the whole, and none is greater than its weight', () => {
  for (let round = 0; round < ROUNDS; round += 1) {
    // At least one weight is drawn, which the sums below rely on, as they reduce without a
    // starting value. A weight may be 0 and must then get nothing.
    const weights = Array.from({ length: seeded(`count ${round}`, 1, 7) }, (_, index) =>
      seeded(`weight ${round} ${index}`, 0, 9_999_999),
    );
    const all = weights.reduce((sum, weight) => sum + weight);
    // Never more than the weights together, otherwise no split could keep each part within its
    // weight.
    const amount = seeded(`amount ${round}`, 0, all);
    const parts = split(amount, weights);
    // If all weights are 0 there is nothing to share out, and the parts have to come to 0 as well.
    expect(parts.reduce((sum, part) => sum + part)).toBe(all ? amount : 0);
    expect(parts.every((part, index) => part >= 0 && part <= weights[index])).toBe(true);
  }
});

test('whatever is bought together: each discount is the sum of its parts, and no line costs less than nothing', () => {
  const state = createState();
  const [buyer] = state.people;
  const buying = { state, buyer, region: deliveryRegion(undefined) };
  for (let round = 0; round < ROUNDS; round += 1) {
    // The same goods can be drawn for more than one line, so repeated skus in one order are
    // covered too.
    const lines = Array.from({ length: seeded(`lines ${round}`, 1, 5) }, (_, index) => ({
      skuId: seededOf(`goods ${round} ${index}`, GOODS) * 100 + 1,
      quantity: seeded(`quantity ${round} ${index}`, 1, 5),
      services: [],
    }));
    const points = seeded(`points ${round}`, 0, 250);
    const price = priced(buying, { shops: [{ shopId: 1, lines }], points }, orBest);
    const [shop] = price.shops;
    const amounts = amountsOf(shop);
    // Compares the cuts summed over the lines with the discounts as they were granted, so a fen
    // lost or added in splitting fails here.
    expect(amounts).toMatchObject({
      shop: shop.discount?.cut ?? 0,
      platform: price.discount?.cut ?? 0,
      points,
    });
    expect(shop.lines.every((line) => paidFeeOf(line) >= 0)).toBe(true);
  }
});

test('piece by piece, a return gives back what was paid and not a fen more', () => {
  const state = createState();
  const order = state.book.orders.find(({ id }) => id === 800_103);
  if (!order) throw new Error('no order');
  const [line] = order.lines;
  // Seven pieces at 1000 less a shop cut of 1 come to 6999, which 7 doesn't divide evenly, so
  // rounding is bound to matter. Cuts not named here stay as they were.
  Object.assign(line, { quantity: 7, price: 1000, cuts: { ...line.cuts, item: 0, platform: 0, shop: 1 } });
  const paid = paidFeeOf(line);
  let back = 0;
  for (let piece = 1; piece <= 7; piece += 1) {
    // The rest is read anew for each piece, because the refund pushed below has to reduce what the
    // next one can get.
    const fee = mostFor(restsOf(state, order).get(line.id) ?? { quantity: 0, fee: 0 }, 1);
    state.book.afterSales.push({
      id: piece,
      orderId: order.id,
      at: piece,
      by: 'buyer',
      type: 3,
      isWholeOrder: false,
      pieces: { [line.id]: 1 },
      fee,
      reason: 1,
      note: '',
      pictures: [],
      times: { refundedAt: piece },
    });
    back += fee;
  }
  expect(back).toBe(paid);
  // The last piece must take the remaining money along with it: neither pieces nor fee may be left
  // over.
  expect(restsOf(state, order).get(line.id)).toEqual({ quantity: 0, fee: 0 });
});
