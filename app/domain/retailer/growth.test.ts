/*
 * Checks the progress towards a grade and the text about its last change, mostly at the
 * boundaries.
 */
import { getAdjustmentText, getRetailerGrowth } from './growth';

// Reaching the target exactly isn't enough: 500,000 of 500,000 fen is progress 1 but not passed,
// and one more fen makes `missing` -1. Without data the target is 0.
test.each([
  [{ grade: 1, instantSaleTotal: 300_000, upSalesFee: 500_000 }, 0.6, 200_000, false],
  [{ grade: 1, instantSaleTotal: 500_000, upSalesFee: 500_000 }, 1, 0, false],
  [{ grade: 1, instantSaleTotal: 500_001, upSalesFee: 500_000 }, 1, -1, true],
  [{ grade: 2, instantSaleTotal: 100, upSalesFee: 500, demoteSalesFee: 200 }, 0.5, 100, false],
  [{}, 0, 0, false],
])(
  'getRetailerGrowth(%j) has progress %d, %d fen missing, and isPassed %s',
  (info, progress, missing, isPassed) => {
    expect(getRetailerGrowth(info)).toMatchObject({ progress, missing, isPassed });
  },
);

test.each([
  [1, 0, '未达到升级'],
  [1, 2, '未达到保级'],
  [2, 1, '已升级'],
  [2, 3, '已达到保级'],
])('getAdjustmentText for grade %s and change %s starts with "%s"', (grade, levelAdjust, text) => {
  expect(getAdjustmentText({ grade, levelAdjust })).toMatch(text);
});

test("getAdjustmentText returns an empty string for a senior whose grade wasn't reviewed", () => {
  expect(getAdjustmentText({ grade: 2, levelAdjust: 0 })).toBe('');
});
