import type { Id } from 'app/core/id';
import type { PageQuery } from './paging';
import type { Promotion } from './promotion';
import { PromotionType } from './promotion/promotionTypes';

/** A coupon that the user can claim. */
export interface ClaimableCoupon {
  promotion: Promotion;
  hasReceived?: boolean;
}

/** Status of a claimed coupon. A `usable` Q code can be used only if the server lists it under 未使用 (unused). */
export const CouponStatus = { used: 0, ready: 1, usable: 2, givenAway: 3, expired: -1, void: -2 } as const;

/** Data of a coupon that the user has claimed. */
export interface UserPromotion {
  id: Id;
  /** A value of `CouponStatus`. */
  status: number;
  availableQuantity: number;
  startAt: number;
  endAt: number;
}

/** A coupon, and the user's claim if there is one. */
export interface Coupon extends ClaimableCoupon {
  userPromotion?: UserPromotion;
}

export interface UserCoupon extends Coupon {
  userPromotion: UserPromotion;
}

export interface CouponsQuery extends PageQuery {
  /** 1: only unused coupons, 0: only used ones */
  usedState?: number;
  /** -1: only expired coupons */
  status?: number;
  type?: number;
}

/** Tabs of the coupon list. */
export const couponStates = [
  { name: '未使用', query: { usedState: 1 } },
  { name: '已使用', query: { usedState: 0 } },
  { name: '已过期', query: { usedState: 1, status: -1 } },
] as const;

export interface CouponGift {
  /** Username of the receiver. */
  userName: string;
  captcha: string;
  userPromotionId: Id;
}

export const couponType: Record<number, string> = {
  [PromotionType.itemCoupon]: '商品券',
  [PromotionType.orderCoupon]: '满减券',
};
