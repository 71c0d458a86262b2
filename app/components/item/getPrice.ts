import { type Fen, formatPrice, formatRangePrice } from 'app/core/format/money';
import { sameId } from 'app/core/id';
import { parseJson } from 'app/core/parse';
import type { CurrentPromotion } from 'app/models/item/entry';
import type { Promotion as PromotionRecord } from 'app/records/promotion';
import { Promotion } from './promotionTypes';

/** What a promotion says of one variant. */
export interface SkuActivityEntry {
  skuId: number;
  /** A price as the shop wrote it, such as `3???`. */
  warmPrice?: string;
  subTitle?: string;
  warmSubTitle?: string;
  quantityPerOrder?: number;
}

export const skuEntryIn = (list: string | undefined, skuId: number | undefined) =>
  parseJson<SkuActivityEntry[]>(list, []).find((entry) => sameId(entry.skuId, skuId));

const BOOKING_UNTIL_SALE = [1, 2];

/** While a booking waits for its sale the price is only hinted at. */
export const bookingHint = (promotion: PromotionRecord, skuId?: number, bookingStatus = 0) =>
  BOOKING_UNTIL_SALE.includes(bookingStatus)
    ? skuEntryIn(promotion.behaviorParams?.skusWithBooking, skuId)?.warmPrice
    : undefined;

interface Priced {
  lowPrice?: Fen;
  highPrice?: Fen;
  selectedSku?: { id?: number; price?: Fen } | null;
  currentPromotion?: CurrentPromotion | null;
}

const yuan = (fen: Fen | undefined) => `¥${formatPrice(fen ?? 0)}`;

/** The price of an item's choice, or of all its variants. */
export function getPrice({ lowPrice = 0, highPrice = 0, selectedSku, currentPromotion }: Priced): string {
  const info = currentPromotion?.isStart ? currentPromotion.currentSkuInfo : undefined;
  if (currentPromotion && info) {
    const { promotion } = currentPromotion;
    const { promotionPrice, sku, promotionInfo } = info;
    switch (promotion.type) {
      case Promotion.booking:
        return bookingHint(promotion, sku.id, promotionInfo?.bookingStatus) ?? yuan(promotionPrice);
      case Promotion.reduction:
      case Promotion.pledge:
        return yuan(selectedSku?.price ?? sku.price);
      case Promotion.companyPurchase:
        return yuan(promotionPrice || selectedSku?.price);
      default:
        return yuan(promotionPrice);
    }
  }
  if (selectedSku) return yuan(selectedSku.price);
  return lowPrice === highPrice ? yuan(lowPrice) : formatRangePrice(lowPrice, highPrice, { isNoSpace: true });
}
