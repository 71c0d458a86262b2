/*
 * Follows one sample bundle from the selection in `createCombination` to its piece count, price
 * and order lines. The main item 5 is offered with items 9 and 2, and the tests differ in the
 * variants they request.
 */
import type { Sku } from 'app/domain/item';
import type { FreemixItem, FreemixPromotion } from 'app/domain/promotion';
import { countCombination, createCombination, getCombinationPrice, toOrderLines } from './combination';

/**
 * The last digit of a variant's ID is the ID of its item: 15 and 25 belong to item 5.
 */
const sku = (id: number, price: number, bundlePrice: number, quantity: number, stockQuantity = 9): Sku => ({
  id,
  itemId: id % 10,
  name: '',
  price,
  stockQuantity,
  freeMixInfo: { price: bundlePrice, quantity },
});
const item = (id: number, skus: FreemixItem['skus']) => ({ item: { id }, skus }) as FreemixItem;

/**
 * Item 2 has its bundle price next to the variant instead of in it, the other form that
 * `FreemixItem` allows.
 */
const { freeMixInfo, ...bare } = sku(12, 25000, 20000, 2);
const combination = {
  mainItemWithSkus: item(5, [sku(15, 120000, 100000, 1), sku(25, 1, 1, 1)]),
  mixedItemsWithSkus: [
    item(9, [sku(19, 5000, 4000, 1), sku(29, 6000, 5000, 1, 0)]),
    item(2, [{ sku: bare, freeMixInfo }]),
  ],
} as FreemixPromotion;

test('two sets of a bundle with two pieces of another item have the right price and order lines', () => {
  const items = createCombination(combination, { mainSkuId: '15', skuIds: '12,29' });
  expect(countCombination(items)).toEqual({ count: 3, isBundle: true });
  // One set costs 100000 + 2 × 20000 = 140000 and saves 20000 + 2 × 5000 = 30000. Variant 29 has
  // no stock, so it adds nothing.
  expect(getCombinationPrice(items, 2)).toEqual({ bundlePrice: 280000, saved: 60000 });
  expect(toOrderLines(items, 2, 7)).toEqual([
    { skuId: 15, quantity: 2, shopPromotionId: 7 },
    { skuId: 12, quantity: 4, shopPromotionId: 7 },
  ]);
});

test('createCombination deselects items that are out of stock, and the main item alone has no bundle price', () => {
  const items = createCombination(combination, { skuIds: '29' });
  // Without `mainSkuId` the main item gets 15. Item 2 wasn't requested, but is still listed with
  // its variant 12, unchecked.
  expect(items.map(({ sku, isChecked }) => [sku?.id, isChecked])).toEqual([
    [15, true],
    [29, false],
    [12, false],
  ]);
  expect([countCombination(items).isBundle, getCombinationPrice(items, 1)]).toEqual([
    false,
    { bundlePrice: 0, saved: 0 },
  ]);
});

test('toOrderLines returns the main item first, then the others sorted by ID', () => {
  const items = createCombination(combination, { skuIds: '12,19' });
  // The bundle has item 9 before item 2, so its own order would put 19 ahead of 12.
  expect(toOrderLines(items, 1, 7).map(({ skuId }) => skuId)).toEqual([15, 12, 19]);
});
