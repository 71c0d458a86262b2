import { sameId } from 'app/core/id';
import { parseJson } from 'app/core/parse';
import type { Promotion } from 'app/domain/promotion';

/** Data of a promotion that applies to a single variant. */
export interface SkuActivityEntry {
  skuId: number;
  /** Teaser price such as `3???`, shown until the sale starts. */
  warmPrice?: string;
  subTitle?: string;
  warmSubTitle?: string;
  quantityPerOrder?: number;
}

export const findSkuEntry = (list: string | undefined, skuId: number | undefined) =>
  parseJson<SkuActivityEntry[]>(list, []).find((entry) => sameId(entry.skuId, skuId));

const BOOKING_STATUSES = [1, 2];

/** Before the sale starts, users who book an item see only a teaser price. Returns undefined after that. */
export const getBookingPriceHint = (promotion: Promotion, skuId?: number, bookingStatus = 0) =>
  BOOKING_STATUSES.includes(bookingStatus)
    ? findSkuEntry(promotion.behaviorParams?.skusWithBooking, skuId)?.warmPrice
    : undefined;
