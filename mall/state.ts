import type { Asked, Fault } from './control';
import { createCampaigns } from './records/campaigns';
import { createCarts } from './records/cart';
import { createCatalogue } from './records/catalogue';
import { createConfiguration } from './records/configuration';
import { createCoupons } from './records/coupons';
import { createCombinations, createGiftOffers, createShopOffers } from './records/offers';
import { createPeople } from './records/people';
import type { Review } from './records/reviews';
import type { Session } from './session';

/** Everything the mall knows, made anew at each reset. */
export function createState() {
  const now = Date.now();
  const catalogue = createCatalogue();
  return {
    startedAt: now,
    csrf: crypto.randomUUID(),
    people: createPeople(),
    sessions: new Map<string, Session>(),
    asked: [] as Asked[],
    faults: [] as Fault[],

    configuration: createConfiguration(),
    catalogue,
    campaigns: createCampaigns(catalogue, now),
    shopOffers: createShopOffers(now),
    giftOffers: createGiftOffers(now),
    combinations: createCombinations(now),
    coupons: createCoupons(now),
    carts: createCarts(),
    reviews: new Map<number, Review[]>(),
    /** Recent words by device. */
    searches: new Map<string, string[]>(),
    reminders: [] as object[],
    /** Item pages that people opened, the last one first. */
    views: [] as { personId: number; itemId: number; at: number }[],
  };
}

export type MallState = ReturnType<typeof createState>;
