import type { ItemForView, Sku } from 'app/domain/item';
import type { ItemPromotions } from 'app/domain/promotion';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { getCurrentChoice } from './choice';

test('getCurrentChoice reduces the quantity to the stock of the new variant, or to the limit of a flash sale', () => {
  const sku: Sku = { id: 1, itemId: 1, name: '', price: 100, stockQuantity: 3 };
  const item = { item: {} } as ItemForView;
  const promotion = { id: 7, name: '', type: PromotionType.flashSale, startAt: 0, endAt: 0 };
  const promotionInfo = { remainStockQuantity: 9, canBuyQuantity: 1 };
  const sale = {
    skuPromotions: [{ promotion, skuWithPromotions: [{ sku, promotionPrice: 90, promotionInfo }] }],
    skuPricesByDefaultPromotion: [{ skuId: 1, promotionId: 7 }],
  } as Partial<ItemPromotions> as ItemPromotions;
  expect(getCurrentChoice(item, sku, {} as ItemPromotions, 4).selectedQuantity).toBe(3);
  expect(getCurrentChoice(item, sku, sale, 4).selectedQuantity).toBe(1);
});
