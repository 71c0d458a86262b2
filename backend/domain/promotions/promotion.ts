import type { Promotion } from 'app/domain/promotion';
import { DAY } from '../seededRandom';

/** The API may omit fields of a promotion, but the backend always has all of them. */
export type FullPromotion = Required<Promotion>;

/**
 * A promotion and the items that it covers. `coveredIds` are the first digits of item IDs: "16" covers the department
 * of large kitchen appliances, "161" a category in it, and "16102" one item.
 */
export interface Offer {
  promotion: FullPromotion;
  coveredIds: (string | number)[];
}

export const isCovered = ({ coveredIds }: Offer, itemId: number) =>
  coveredIds.some((beginning) => String(itemId).startsWith(String(beginning)));

export const isRunning = ({ promotion }: Offer, now: number) =>
  promotion.startAt <= now && now < promotion.endAt;

/** Whether the promotion hasn't started, but the app already announces it with its price and a reminder. */
export const isWarmingUp = ({ promotion }: Offer, now: number) =>
  (promotion.extra.warmupStartAt ?? Number.POSITIVE_INFINITY) <= now && now < promotion.startAt;

/** Creates a promotion. By default it started yesterday and ends in a week. */
export const createPromotion = (
  now: number,
  { id, name, type }: Pick<Promotion, 'id' | 'name' | 'type'>,
  more: Partial<FullPromotion> = {},
): FullPromotion => ({
  id,
  name,
  type,
  startAt: now - DAY,
  endAt: now + 7 * DAY,
  conditionParams: {},
  behaviorParams: {},
  extra: {},
  ...more,
});
