import type { CartLine } from 'app/domain/cart';
import { getCanBuyItem, getMaxQuantity, getOrderParams, getTotalPrice } from './cartLines';

const service = (valueAddQuantity: number) => ({
  valueAddSkuId: 9,
  valueAddQuantity,
  valueAddSkuName: '两年延保',
  valueAddSkuPrice: 300,
  valueAddMainImage: '',
});

const line = (skuId: number, fields: Partial<CartLine> = {}): CartLine => ({
  cartItem: { skuId, quantity: 3 },
  sku: { id: skuId, itemId: 1, name: '', price: 1999, status: 1, stockQuantity: 10 },
  itemName: '',
  itemImage: '',
  ...fields,
});

describe('the total and the order', () => {
  const lines = [
    line(1, { valueAddRelations: [service(1)] }),
    line(2, { valueAddRelations: [service(0)] }),
    line(3),
  ];
  const selected = new Set(['1', '2']);

  it('price a chosen service once for each piece, and an offered one not at all', () => {
    expect(getTotalPrice(lines, selected)).toBe(3 * (1999 + 300) + 3 * 1999);
  });

  it('order the ticked lines of every promotion group, as many services as pieces', () => {
    const cartList = [{ cartItems: lines }, { promotionGroups: [{ cartItems: lines }, {}] }];
    expect(getOrderParams(cartList, selected)).toEqual([
      { skuId: 1, quantity: 3, valueAddRelations: [{ valueAddSkuId: 9, valueAddQuantity: 3 }] },
      { skuId: 2, quantity: 3 },
    ]);
  });
});

it('lets nothing be ordered that is off the shelf or out of stock', () => {
  const sold = line(1);
  const offShelf = line(2, { sku: { ...sold.sku, status: -1 } });
  const gone = line(3, { sku: { ...sold.sku, stockQuantity: 0 } });
  expect(getCanBuyItem([sold, offShelf, gone])).toEqual([sold]);
});

it.each([
  ['the stock', undefined, 50, 10],
  ['the configured limit', undefined, 5, 5],
  [
    'the last promotion that names the SKU',
    '[{"skuId":2,"quantityPerOrder":4},{"skuId":1,"quantityPerOrder":2}]',
    5,
    2,
  ],
  ['the configured limit when a promotion is unreadable', '{broken', 5, 5],
])('bounds a line by %s', (_, skusWithDiscount, limit, maximum) => {
  const promotion = { id: 1, name: '', type: 3, startAt: 0, endAt: 0, behaviorParams: { skusWithDiscount } };
  expect(getMaxQuantity(line(1, { skuPromotions: [promotion] }), limit)).toBe(maximum);
});
