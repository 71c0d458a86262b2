import { calcMaxScore, getPointsValue, setUsedPoints } from './points';

const points = (scoreWorth: number, more = {}) => ({
  score: 5000,
  maxScore: 2000,
  scoreWorth,
  itemsMaxScore: [],
  ...more,
});

test.each([
  ['nothing chosen', 100, 0, 0, 0],
  ['more than a binary fraction can tell', 100, 1640, 1640, 1640],
  ['a rate that leaves parts of a fen', 300, 100, 100, 33],
  ['more than the order takes', 100, 99999, 2000, 2000],
  ['points without worth', 0, 100, 0, 0],
])('%s', (_, scoreWorth, wanted, usePoint, fen) => {
  const chosen = setUsedPoints(points(scoreWorth), wanted);
  expect([chosen.usePoint, getPointsValue(chosen)]).toEqual([usePoint, fen]);
});

test('an order takes what its pieces take, a code that it lacks once, and never more than there is', () => {
  const goods = [{ sku: { skuCode: 'A' }, quantity: 3 }];
  const most = (...caps: [string, number][]) =>
    calcMaxScore(
      points(100, { itemsMaxScore: caps.map(([itemCode, itemMaxScore]) => ({ itemCode, itemMaxScore })) }),
      goods,
    );
  expect([most(), most(['A', 200]), most(['A', 200], ['B', 50]), most(['A', 2000])]).toEqual([
    5000, 600, 650, 5000,
  ]);
});
