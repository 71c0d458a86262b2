import type { PointsSku } from 'app/domain/exchange';
import { formatMarketPrice, getDisplayedSku } from './getDisplayedSku';

const sku = (price: number, isDefaultSku?: string): { sku: PointsSku } => ({
  sku: { price, extra: { isDefaultSku } },
});
const item = { id: 1, name: '', mainImage: '' };

test.each([
  ['its first variant if none is marked', [sku(1), sku(2)], 1],
  ['the last variant marked as default', [sku(1), sku(2, '1'), sku(3), sku(4, '1'), sku(5, '0')], 4],
  ['nothing if it has no variants', [], undefined],
])('an item shows %s', (_, skuWithStocks, price) => {
  expect(getDisplayedSku({ item, skuWithStocks })?.price).toBe(price);
});

test('formatMarketPrice never formats a price in points as money', () => {
  expect(formatMarketPrice({ price: 500 })).toBe('');
  expect(formatMarketPrice({ price: 500, extraPrice: { originPrice: 5990 } })).toBe('市场价: 59.90');
  expect(
    formatMarketPrice({
      price: 500,
      extraPrice: { originPrice: 5990 },
      extra: { originPriceName: '参考价' },
    }),
  ).toBe('参考价: 59.90');
});
