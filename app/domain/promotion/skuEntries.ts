import { sameId } from 'app/core/id';
import { parseJson } from 'app/core/parse';
import type { Promotion } from 'app/domain/promotion';

/** What a promotion says of one variant. */
export interface SkuActivityEntry {
  skuId: number;
  /** A price as the shop wrote it, such as `3???`. */
  warmPrice?: string;
  subTitle?: string;
  warmSubTitle?: string;
  quantityPerOrder?: number;
}

export const findSkuEntry = (list: string | undefined, skuId: number | undefined) =>
  parseJson<SkuActivityEntry[]>(list, []).find((entry) => sameId(entry.skuId, skuId));

const BOOKING_STATUSES = [1, 2];

/** While a booking waits for its sale the price is only hinted at. */
export const getBookingPriceHint = (promotion: Promotion, skuId?: number, bookingStatus = 0) =>
  BOOKING_STATUSES.includes(bookingStatus)
    ? findSkuEntry(promotion.behaviorParams?.skusWithBooking, skuId)?.warmPrice
    : undefined;
