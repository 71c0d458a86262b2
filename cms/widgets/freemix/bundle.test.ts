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
  ['nothing', [], [2, 3, 4], false],
  ['two extras', [4, 2], [2, 4], true],
  ['three extras', [4, 2, 3], [2, 4], true],
  ['an unknown extra first', [9, 3], [], true],
  ['only an unknown extra', [9], [2, 3, 4], false],
])('if the operators select %s (%j), users see the extras %j', (_, selected, seen, fixed) => {
  const { visibleExtras, isFixed } = readBundle(record, selected);
  expect([visibleExtras.map(({ id }) => id), isFixed]).toEqual([seen, fixed]);
});

test('a variant without an image shows the image of its item', () => {
  const mainItemWithSkus = { item: { id: 1, listMainImage: 'fridge.png' }, skus: [sku(1, 1000, 900)] };
  expect(readBundle({ ...record, mainItemWithSkus }, []).main.image).toBe('fridge.png');
});

test('the total includes the main item once, and each extra with its quantity', () => {
  const { main, extras } = readBundle(record, [9, 2, 3]);
  expect(getBundleTotals(main, extras.slice(0, 2))).toEqual({
    bundlePrice: 900 + 150 + 2 * 250,
    separatePrice: 1000 + 200 + 2 * 300,
  });
  expect(getBundleTotals(main, [])).toEqual({ bundlePrice: 900, separatePrice: 1000 });
});
