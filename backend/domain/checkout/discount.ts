import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { type FullPromotion, isRunning, type Offer } from '../promotions/promotion';
import { hasUsableCoupon } from '../promotions/userCoupons';
import type { PurchaseContext } from './purchaseContext';

/** What a promotion takes off the goods in question. */
export interface Discount {
  promotion: FullPromotion;
  cut: number;
  /** Of a presale: what is paid now, for all pieces. */
  deposit?: number;
}

interface Tier {
  conditionFee: number;
  reduceFee: number;
}

/** What goods of this amount get off, or nothing when it is too low. */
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
  PromotionType.makerCode,
];

/** The promotion when the buyer may use it now for goods of this amount. */
export function getOfferDiscount({ state, buyer }: PurchaseContext, offer: Offer, fee: number): Discount[] {
  const { promotion } = offer;
  if (!isRunning(offer, state.now())) return [];
  if (COUPONS.includes(promotion.type) && !hasUsableCoupon(state, promotion.id, buyer)) return [];
  const cut = getReduction(promotion, fee);
  return cut === undefined ? [] : [{ promotion, cut }];
}

export const sortByReduction = (discounts: Discount[]) =>
  [...discounts].sort((one, other) => other.cut - one.cut);
