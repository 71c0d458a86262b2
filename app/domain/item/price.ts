import { type Fen, formatPrice, formatRangePrice } from 'app/core/format/money';
import type { CurrentPromotion } from 'app/domain/promotion';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { getBookingPriceHint } from 'app/domain/promotion/skuEntries';

interface PriceInput {
  lowPrice?: Fen;
  highPrice?: Fen;
  selectedSku?: { id?: number; price?: Fen } | null;
  currentPromotion?: CurrentPromotion | null;
}

const formatYuan = (fen: Fen | undefined) => `¥${formatPrice(fen ?? 0)}`;

/** Price text of the selected variant, or the price range of all variants if none is selected. */
export function getPrice({ lowPrice = 0, highPrice = 0, selectedSku, currentPromotion }: PriceInput): string {
  const info = currentPromotion?.isStart ? currentPromotion.currentSkuInfo : undefined;
  if (currentPromotion && info) {
    const { promotion } = currentPromotion;
    const { promotionPrice, sku, promotionInfo } = info;
    switch (promotion.type) {
      case PromotionType.booking:
        return (
          getBookingPriceHint(promotion, sku.id, promotionInfo?.bookingStatus) ?? formatYuan(promotionPrice)
        );
      case PromotionType.reduction:
      case PromotionType.pledge:
        return formatYuan(selectedSku?.price ?? sku.price);
      case PromotionType.companyPurchase:
        return formatYuan(promotionPrice || selectedSku?.price);
      default:
        return formatYuan(promotionPrice);
    }
  }
  if (selectedSku) return formatYuan(selectedSku.price);
  return lowPrice === highPrice
    ? formatYuan(lowPrice)
    : formatRangePrice(lowPrice, highPrice, { isNoSpace: true });
}
