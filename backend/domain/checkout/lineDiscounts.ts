/*
 * Finds the promotions that one checkout line can use and how much each takes off.
 * `getLineDiscounts` turns each campaign for the item and buyer into one discount or none, then
 * adds the item coupons, unless an exclusive promotion is available. The results depend on the
 * clock, the stock, the buyer's remaining limit and the region in the context, and nothing in the
 * state is changed here. `priceLines` then picks one of the results for the line.
 */
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import type { Sku } from '../catalog/catalog';
import {
  type Campaign,
  findCampaigns,
  getCampaignPrice,
  getCampaignStock,
  getRemainingLimit,
} from '../promotions/campaigns';
import { type FullPromotion, isCovered, isRunning } from '../promotions/promotion';
import { type Discount, getOfferDiscount, sortByReduction } from './discount';
import type { PurchaseContext } from './purchaseContext';

/** These promotions can't be combined with any other promotion. */
const EXCLUSIVE_TYPES: number[] = [
  PromotionType.presale,
  PromotionType.flashSale,
  PromotionType.staffPurchase,
  PromotionType.pledge,
];

/**
 * The start is inclusive and the end exclusive. Without a start there is no limit. A start without
 * an end counts as not on sale, because `now < now` is false.
 */
const isOnSale = ({ extra }: FullPromotion, now: number) =>
  !extra.orderStartAt || (extra.orderStartAt <= now && now < (extra.orderEndAt ?? now));

/**
 * The ID lists are JSON strings. One matching entry of the buyer's region is enough, and the black
 * list wins over the white list.
 */
function isForRegion({ extra }: FullPromotion, { region }: PurchaseContext) {
  const holds = (ids: string) => region.some(({ id }) => JSON.parse(ids).includes(id));
  return (
    (!extra.whiteRegionIds || holds(extra.whiteRegionIds)) &&
    !(extra.blackRegionIds && holds(extra.blackRegionIds))
  );
}

/**
 * Keeps only the line's own variant in the promotion's lists, because the checkout shows the promotion for a single
 * line.
 */
function toLinePromotion({ promotion }: Campaign, sku: Sku, isElsewhere: boolean): FullPromotion {
  // The list is a JSON string, so it is parsed, filtered and written back as one. The promotion is
  // copied, because the campaign belongs to the shared state.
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

/**
 * The bonus is what the deposit is worth beyond the amount paid: a deposit of 1000 that counts as
 * 3000 gives 2000. Outside all deposit periods both values are 0.
 */
function getDeposit({ presale }: Campaign, now: number) {
  const { depositFee = 0, expandedDepositFee = depositFee } =
    presale?.depositInfo?.find(({ startAt, endAt }) => startAt <= now && now <= endAt) ?? {};
  return { depositFee, bonus: expandedDepositFee - depositFee };
}

function getCampaignDiscount(
  context: PurchaseContext,
  campaign: Campaign,
  sku: Sku,
  quantity: number,
  selectedId?: number,
) {
  const { state, buyer } = context;
  const now = state.now();
  const { promotion } = campaign;
  // A campaign without its own stock is limited only by what the buyer may still buy.
  const left = Math.min(
    getRemainingLimit(state, campaign, buyer),
    getCampaignStock(state, campaign) ?? Number.POSITIVE_INFINITY,
  );
  const isElsewhere = !isForRegion(promotion, context);
  if (!isRunning(campaign, now) || !isOnSale(promotion, now) || quantity > left) return [];
  if (isElsewhere && promotion.id !== selectedId) return [];
  const { depositFee, bonus } = getDeposit(campaign, now);
  // With a price of 10000, a campaign price of 9000, a bonus of 2000 and 2 pieces, the cut is
  // (1000 + 2000) * 2 = 6000. `deposit` is set only for presales, even if it is 0, because
  // `isPresale` checks whether it is defined.
  return [
    {
      promotion: toLinePromotion(campaign, sku, isElsewhere),
      cut: (sku.price - getCampaignPrice(campaign, sku) + bonus) * quantity,
      ...(promotion.type === PromotionType.presale && { deposit: depositFee * quantity }),
    },
  ];
}

/**
 * Returns the promotions for a line, best first. Leaves out promotions for other regions, except the one that the buyer
 * has selected: it is marked with `areaLimited`, so that the checkout can say why it doesn't apply.
 */
export function getLineDiscounts(
  context: PurchaseContext,
  sku: Sku,
  quantity: number,
  selectedId?: number,
): Discount[] {
  const { state, buyer } = context;
  const campaigns = findCampaigns(state.campaigns, sku.itemId, buyer).flatMap((campaign) =>
    getCampaignDiscount(context, campaign, sku, quantity, selectedId),
  );
  const alone = campaigns.filter(({ promotion }) => EXCLUSIVE_TYPES.includes(promotion.type));
  if (alone.length) return sortByReduction(alone);
  // Coupons get the line's full price, not the price after a campaign, because a line uses either
  // a campaign or a coupon.
  const coupons = state.coupons
    .filter((coupon) => coupon.promotion.type === PromotionType.itemCoupon && isCovered(coupon, sku.itemId))
    .flatMap((coupon) => getOfferDiscount(context, coupon, sku.price * quantity));
  return sortByReduction([...campaigns, ...coupons]);
}
