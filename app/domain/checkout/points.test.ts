/*
 * Checks how points are capped for an order and converted to fen.
 */
import { calcMaxScore, getPointsValue, setUsedPoints } from './points';

const points = (scoreWorth: number, more = {}) => ({
  score: 5000,
  maxScore: 2000,
  scoreWorth,
  itemsMaxScore: [],
  ...more,
});

// `getPointsValue` multiplies by 100 before dividing, so 1640 points give 164000 / 100 = 1640
// exactly. 100 points at 300 per yuan give 33.33, rounded to 33. A worth of 0 must yield 0 points,
// which also avoids dividing by zero.
test.each([
  ['0 points are worth nothing', 100, 0, 0, 0],
  ['1640 points at 100 per yuan are worth 1640 fen, without a floating point error', 100, 1640, 1640, 1640],
  ['100 points at 300 per yuan are worth 33 fen', 300, 100, 100, 33],
  ['no more points are used than the order accepts', 100, 99999, 2000, 2000],
  ['points without a value are not used', 0, 100, 0, 0],
])('order points: %s', (_, scoreWorth, wanted, usePoint, fen) => {
  const selected = setUsedPoints(points(scoreWorth), wanted);
  expect([selected.usePoint, getPointsValue(selected)]).toEqual([usePoint, fen]);
});

test("calcMaxScore multiplies the limit per piece by the quantity, up to the buyer's points", () => {
  const goods = [{ sku: { skuCode: 'A' }, quantity: 3 }];
  const getMaxScore = (...caps: [string, number][]) =>
    calcMaxScore(
      points(100, { itemsMaxScore: caps.map(([itemCode, itemMaxScore]) => ({ itemCode, itemMaxScore })) }),
      goods,
    );
  // Without caps, all 5000 points count. Otherwise A gives 200 × 3 = 600, B isn't in the goods and
  // counts once (+50), and 2000 × 3 = 6000 is cut to 5000.
  expect([
    getMaxScore(),
    getMaxScore(['A', 200]),
    getMaxScore(['A', 200], ['B', 50]),
    getMaxScore(['A', 2000]),
  ]).toEqual([5000, 600, 650, 5000]);
});
