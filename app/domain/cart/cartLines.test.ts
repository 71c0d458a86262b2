/*
 * Checks prices, order params, availability and quantity limits of cart lines. The helpers build
 * lines with the same price, quantity and stock, so each test states only what differs.
 */
import type { CartLine } from 'app/domain/cart';
import { getCanBuyItem, getMaxQuantity, getOrderParams, getTotalPrice } from './cartLines';

const service = (valueAddQuantity: number) => ({
  valueAddSkuId: 9,
  valueAddQuantity,
  valueAddSkuName: '两年延保',
  valueAddSkuPrice: 300,
  valueAddMainImage: '',
});

/**
 * Each line has 3 pieces at 1999 fen and a stock of 10, which the expected totals and limits below
 * rely on.
 */
const line = (skuId: number, fields: Partial<CartLine> = {}): CartLine => ({
  cartItem: { skuId, quantity: 3 },
  sku: { id: skuId, itemId: 1, name: '', price: 1999, status: 1, stockQuantity: 10 },
  itemName: '',
  itemImage: '',
  ...fields,
});

describe('a cart with services', () => {
  const lines = [
    line(1, { valueAddRelations: [service(1)] }),
    line(2, { valueAddRelations: [service(0)] }),
    line(3),
  ];
  const selected = new Set(['1', '2']);

  it('getTotalPrice counts a selected service once per piece, and ignores services that are only offered', () => {
    expect(getTotalPrice(lines, selected)).toBe(3 * (1999 + 300) + 3 * 1999);
  });

  it('getOrderParams returns the selected lines of all promotion groups, with one service per piece', () => {
    // Only `promotionGroups` are read. The first shop has the same lines outside a group, so
    // counting them too would return duplicates. The empty group must not throw.
    const cartList = [{ cartItems: lines }, { promotionGroups: [{ cartItems: lines }, {}] }];
    expect(getOrderParams(cartList, selected)).toEqual([
      { skuId: 1, quantity: 3, valueAddRelations: [{ valueAddSkuId: 9, valueAddQuantity: 3 }] },
      { skuId: 2, quantity: 3 },
    ]);
  });
});

it('getCanBuyItem leaves out lines that are delisted or out of stock', () => {
  const available = line(1);
  const delisted = line(2, { sku: { ...available.sku, status: -1 } });
  const outOfStock = line(3, { sku: { ...available.sku, stockQuantity: 0 } });
  expect(getCanBuyItem([available, delisted, outOfStock])).toEqual([available]);
});

// The smallest limit wins: stock 10 against a limit of 50 gives 10, and an entry of 2 for SKU 1
// beats a limit of 5. The entry of 4 belongs to SKU 2 and is skipped.
it.each([
  ['the stock', undefined, 50, 10],
  ['the configured limit', undefined, 5, 5],
  [
    'the last promotion that contains the SKU',
    '[{"skuId":2,"quantityPerOrder":4},{"skuId":1,"quantityPerOrder":2}]',
    5,
    2,
  ],
  ['the configured limit if a promotion has invalid JSON', '{broken', 5, 5],
])('the highest quantity of a cart line is limited by %s', (_, skusWithDiscount, limit, maximum) => {
  const promotion = { id: 1, name: '', type: 3, startAt: 0, endAt: 0, behaviorParams: { skusWithDiscount } };
  expect(getMaxQuantity(line(1, { skuPromotions: [promotion] }), limit)).toBe(maximum);
});
