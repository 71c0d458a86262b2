/*
 * Finds the promotions that lower the price of a single order line. Each campaign for the item is
 * checked for its running time, sale times, remaining pieces and region, then turned into a
 * discount with its cut and, for a presale, its deposit. Campaigns that tolerate nothing beside
 * them push out the rest; otherwise item coupons join, and the best comes first.
 */
import { PromotionType } from 'app/records/promotion/promotionTypes';
import { type Campaign, campaignPrice, campaignStock, campaignsOf, canBuy } from '../campaigns';
import type { Sku } from '../catalogue';
import { type FullPromotion, isCovered, isRunning } from '../promotion';
import type { Buying } from './buying';
import { bestFirst, type Discount, discountOf } from './discount';

/** Goods under one of these have no other promotion beside it. */
const ALONE: number[] = [
  PromotionType.presale,
  PromotionType.flashSale,
  PromotionType.staffPurchase,
  PromotionType.pledge,
];

/**
 * A promotion without a start is on sale at any time; with one, the start is included and the end
 * is not.
 */
const isOnSale = ({ extra }: FullPromotion, now: number) =>
  !extra.orderStartAt || (extra.orderStartAt <= now && now < (extra.orderEndAt ?? now));

function isForRegion({ extra }: FullPromotion, { region }: Buying) {
  // The lists are stored as JSON text. One matching id of the buyer's region is enough, so an
  // empty region fails a white list but passes a black one.
  const holds = (ids: string) => region.some(({ id }) => JSON.parse(ids).includes(id));
  return (
    (!extra.whiteRegionIds || holds(extra.whiteRegionIds)) &&
    !(extra.blackRegionIds && holds(extra.blackRegionIds))
  );
}

/** The order confirmation shows one line: only its own SKU is left in the promotion's lists. */
function promotionOf({ promotion }: Campaign, sku: Sku, isElsewhere: boolean): FullPromotion {
  // This list is JSON text inside the parameters, so it is parsed, cut down and written back. The
  // result is a copy; the campaign in the state keeps its full list.
  const { skusWithDiscount } = promotion.behaviorParams;
  const own = (list: { skuId: number }[]) => list.filter(({ skuId }) => skuId === sku.id);
  return {
    ...promotion,
    behaviorParams: {
      ...promotion.behaviorParams,
      ...(skusWithDiscount && { skusWithDiscount: JSON.stringify(own(JSON.parse(skusWithDiscount))) }),
    },
    extra: { ...promotion.extra, ...(isElsewhere && { areaLimited: 'true' }) },
  };
}

function depositOf({ presale }: Campaign, now: number) {
  // Both ends of a deposit period are included. A deposit of 5000 that counts as 8000 gives a
  // bonus of 3000; without an expanded value the bonus is 0, and outside the periods so is the
  // deposit.
  const { depositFee = 0, expandedDepositFee = depositFee } =
    presale?.depositInfo?.find(({ startAt, endAt }) => startAt <= now && now <= endAt) ?? {};
  return { depositFee, bonus: expandedDepositFee - depositFee };
}

function campaignDiscount(buying: Buying, campaign: Campaign, sku: Sku, quantity: number, wanted?: number) {
  const { state, buyer } = buying;
  const now = state.now();
  const { promotion } = campaign;
  // A campaign without a stock figure is limited only by what this buyer may still buy.
  const left = Math.min(
    canBuy(state, campaign, buyer),
    campaignStock(state, campaign) ?? Number.POSITIVE_INFINITY,
  );
  const isElsewhere = !isForRegion(promotion, buying);
  // A campaign holds for the whole quantity or not at all: with 2 pieces left, a line of 3 gets
  // nothing from it, not even for 2 of them.
  if (!isRunning(campaign, now) || !isOnSale(promotion, now) || quantity > left) return [];
  if (isElsewhere && promotion.id !== wanted) return [];
  // The bonus adds to the cut per piece. With a price of 10000, a campaign price of 9000 and a
  // bonus of 500, two pieces are cut by (1000 + 500) * 2 = 3000.
  const { depositFee, bonus } = depositOf(campaign, now);
  return [
    {
      promotion: promotionOf(campaign, sku, isElsewhere),
      cut: (sku.price - campaignPrice(campaign, sku) + bonus) * quantity,
      ...(promotion.type === PromotionType.presale && { deposit: depositFee * quantity }),
    },
  ];
}

/**
 * The promotions for so many pieces of a SKU, the best first. One that isn't for this region is left out, unless it is
 * the one that was asked for: then it says so.
 */
export function lineDiscounts(buying: Buying, sku: Sku, quantity: number, wanted?: number): Discount[] {
  const { state, buyer } = buying;
  const campaigns = campaignsOf(state.campaigns, sku.itemId, buyer).flatMap((campaign) =>
    campaignDiscount(buying, campaign, sku, quantity, wanted),
  );
  const alone = campaigns.filter(({ promotion }) => ALONE.includes(promotion.type));
  // A single exclusive campaign is enough to drop the ordinary campaigns and the coupons.
  if (alone.length) return bestFirst(alone);
  // Coupons are measured against the full price of the line, before any campaign's cut.
  const coupons = state.coupons
    .filter((coupon) => coupon.promotion.type === PromotionType.itemCoupon && isCovered(coupon, sku.itemId))
    .flatMap((coupon) => discountOf(buying, coupon, sku.price * quantity));
  return bestFirst([...campaigns, ...coupons]);
}
