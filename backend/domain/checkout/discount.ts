import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { type FullPromotion, isRunning, type Offer } from '../promotions/promotion';
import { hasUsableCoupon } from '../promotions/userCoupons';
import type { PurchaseContext } from './purchaseContext';

/** The reduction that a promotion gives on certain items. */
export interface Discount {
  promotion: FullPromotion;
  cut: number;
  /** Only for presales: the deposit for all pieces. */
  deposit?: number;
}

interface Tier {
  conditionFee: number;
  reduceFee: number;
}

/** Returns the reduction for items of this price, or undefined if the price is too low for the promotion. */
function getReduction({ conditionParams, behaviorParams }: FullPromotion, fee: number): number | undefined {
  const steps: Tier[] = JSON.parse(conditionParams.conditions ?? '[]');
  const reached = steps.filter(({ conditionFee }) => conditionFee <= fee).map(({ reduceFee }) => reduceFee);
  if (reached.length) return Math.min(fee, Math.max(...reached));
  if ((conditionParams.conditionFee ?? 0) > fee) return undefined;
  return Math.min(fee, behaviorParams.reduceFee ?? 0);
}

const COUPONS: number[] = [
  PromotionType.itemCoupon,
  PromotionType.orderCoupon,
  PromotionType.pledgeCoupon,
  PromotionType.qCode,
];

/**
 * Returns the discount as a list with one element, or an empty list if the buyer can't use the promotion now, or not
 * for items of this price.
 */
export function getOfferDiscount({ state, buyer }: PurchaseContext, offer: Offer, fee: number): Discount[] {
  const { promotion } = offer;
  if (!isRunning(offer, state.now())) return [];
  if (COUPONS.includes(promotion.type) && !hasUsableCoupon(state, promotion.id, buyer)) return [];
  const cut = getReduction(promotion, fee);
  return cut === undefined ? [] : [{ promotion, cut }];
}

export const sortByReduction = (discounts: Discount[]) =>
  [...discounts].sort((one, other) => other.cut - one.cut);
