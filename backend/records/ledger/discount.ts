import { PromotionType } from 'app/records/promotion/promotionTypes';
import { isHeld } from '../heldCoupons';
import { type FullPromotion, isRunning, type Offer } from '../promotion';
import type { Buying } from './buying';

/** What a promotion takes off the goods in question. */
export interface Discount {
  promotion: FullPromotion;
  cut: number;
  /** Of a presale: what is paid now, for all pieces. */
  deposit?: number;
}

interface Step {
  conditionFee: number;
  reduceFee: number;
}

/** What goods of this amount get off, or nothing when it is too low. */
function reductionOf({ conditionParams, behaviorParams }: FullPromotion, fee: number): number | undefined {
  const steps: Step[] = JSON.parse(conditionParams.conditions ?? '[]');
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
export function discountOf({ state, buyer }: Buying, offer: Offer, fee: number): Discount[] {
  const { promotion } = offer;
  if (!isRunning(offer, state.now())) return [];
  if (COUPONS.includes(promotion.type) && !isHeld(state, promotion.id, buyer)) return [];
  const cut = reductionOf(promotion, fee);
  return cut === undefined ? [] : [{ promotion, cut }];
}

export const bestFirst = (discounts: Discount[]) => [...discounts].sort((one, other) => other.cut - one.cut);
