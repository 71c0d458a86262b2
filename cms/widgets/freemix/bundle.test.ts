import type { Sku } from 'app/domain/item';
import { getBundleTotals, readBundle } from './bundle';

const sku = (id: number, price: number, set: number, quantity = 1) => ({
  sku: { id, itemId: id, name: `${id}`, price, stockQuantity: 1 } as Sku,
  freeMixInfo: { price: set, quantity },
});
const record = {
  promotion: { id: 1, skuScopeParams: { mixed: JSON.stringify({ skuIds: '2,3,4' }) } },
  mainItemWithSkus: { item: { id: 1 }, skus: [sku(1, 1000, 900)] },
  mixedItemsWithSkus: [
    { item: { id: 2 }, skus: [sku(2, 200, 150), sku(3, 300, 250, 2)] },
    { item: { id: 4 }, skus: [sku(4, 400, 300)] },
  ],
};

test.each([
  ['nothing was chosen: all are offered', [], [2, 3, 4], false],
  ['two were chosen: these and no others', [4, 2], [2, 4], true],
  ['three were chosen: the first two', [4, 2, 3], [2, 4], true],
  ['the first choice is no part of it: none', [9, 3], [], true],
  ['what was chosen is no part of it: all are offered', [9], [2, 3, 4], false],
])('%s', (_, chosen, seen, fixed) => {
  const { visibleExtras: shown, isFixed } = readBundle(record, chosen);
  expect([shown.map(({ id }) => id), isFixed]).toEqual([seen, fixed]);
});

test('the total counts the main part once and the others as often as they belong to it', () => {
  const { main, extras } = readBundle(record, [9, 2, 3]);
  expect(getBundleTotals(main, extras.slice(0, 2))).toEqual({
    together: 900 + 150 + 2 * 250,
    alone: 1000 + 200 + 2 * 300,
  });
  expect(getBundleTotals(main, [])).toEqual({ together: 900, alone: 1000 });
});
