import type { Promotion } from 'app/domain/promotion';
import { DAY } from '../seededRandom';

/** As the mall keeps it: no part is missing. */
export type FullPromotion = Required<Promotion>;

/**
 * A promotion and what it covers. Item ids begin with the id of their category, and that with the id of its
 * department: "16" covers the large kitchen appliances, "16102" one hood.
 */
export interface Offer {
  promotion: FullPromotion;
  coveredIds: (string | number)[];
}

export const isCovered = ({ coveredIds }: Offer, itemId: number) =>
  coveredIds.some((beginning) => String(itemId).startsWith(String(beginning)));

export const isRunning = ({ promotion }: Offer, now: number) =>
  promotion.startAt <= now && now < promotion.endAt;

/** Shown before its start, with its price and a reminder. */
export const isWarmingUp = ({ promotion }: Offer, now: number) =>
  (promotion.extra.warmupStartAt ?? Number.POSITIVE_INFINITY) <= now && now < promotion.startAt;

/** A promotion that runs from yesterday to next week unless told otherwise. */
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
