import type { Id } from 'app/core/id';
import type { PageQuery } from './paging';
import type { Promotion } from './promotion';
import { PromotionType } from './promotion/promotionTypes';

/** A coupon that can be claimed. */
export interface ClaimableCoupon {
  promotion: Promotion;
  hasReceived?: boolean;
}

/** What became of a coupon that somebody holds. */
export const CouponStatus = { used: 0, ready: 1, usable: 2, givenAway: 3, expired: -1, void: -2 } as const;

/** A coupon that the user holds. */
export interface UserPromotion {
  id: Id;
  /** One of `CouponStatus`. */
  status: number;
  availableQuantity: number;
  startAt: number;
  endAt: number;
}

/** A coupon, and what the user has of it. */
export interface Coupon extends ClaimableCoupon {
  userPromotion?: UserPromotion;
}

export interface UserCoupon extends Coupon {
  userPromotion: UserPromotion;
}

export interface CouponsQuery extends PageQuery {
  /** 1 not yet used, 0 used */
  usedState?: number;
  /** -1 expired */
  status?: number;
  type?: number;
}

/** The lists in which people see the coupons that they hold. */
export const couponStates = [
  { name: '未使用', query: { usedState: 1 } },
  { name: '已使用', query: { usedState: 0 } },
  { name: '已过期', query: { usedState: 1, status: -1 } },
] as const;

export interface CouponGift {
  /** The receiver's account. */
  userName: string;
  captcha: string;
  userPromotionId: Id;
}

export const couponType: Record<number, string> = {
  [PromotionType.itemCoupon]: '商品券',
  [PromotionType.orderCoupon]: '满减券',
};
