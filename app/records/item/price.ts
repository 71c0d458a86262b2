/*
 * Turns the prices of an item into the text to show, where a promotion that has started goes
 * before the selected variant, and that before the price range of the item.
 */
import { type Fen, formatPrice, formatRangePrice } from 'app/core/format/money';
import type { CurrentPromotion } from 'app/records/promotion';
import { PromotionType } from 'app/records/promotion/promotionTypes';
import { bookingHint } from 'app/records/promotion/skuEntries';

interface Priced {
  lowPrice?: Fen;
  highPrice?: Fen;
  selectedSku?: { id?: number; price?: Fen } | null;
  currentPromotion?: CurrentPromotion | null;
}

const yuan = (fen: Fen | undefined) => `¥${formatPrice(fen ?? 0)}`;

/** The price of an item's choice, or of all its variants. */
export function getPrice({ lowPrice = 0, highPrice = 0, selectedSku, currentPromotion }: Priced): string {
  // A promotion that hasn't started, or has no variant info, is ignored, and the ordinary prices
  // below apply.
  const info = currentPromotion?.isStart ? currentPromotion.currentSkuInfo : undefined;
  if (currentPromotion && info) {
    const { promotion } = currentPromotion;
    const { promotionPrice, sku, promotionInfo } = info;
    switch (promotion.type) {
      case PromotionType.booking:
        return bookingHint(promotion, sku.id, promotionInfo?.bookingStatus) ?? yuan(promotionPrice);
      case PromotionType.reduction:
      case PromotionType.pledge:
        return yuan(selectedSku?.price ?? sku.price);
      case PromotionType.companyPurchase:
        // With `||`, a promotion price of 0 also gives way to the price of the selected variant.
        return yuan(promotionPrice || selectedSku?.price);
      default:
        return yuan(promotionPrice);
    }
  }
  if (selectedSku) return yuan(selectedSku.price);
  // Equal bounds, such as 1000 and 1000 fen, show one price; 1000 and 2000 show a range.
  return lowPrice === highPrice ? yuan(lowPrice) : formatRangePrice(lowPrice, highPrice, { isNoSpace: true });
}
