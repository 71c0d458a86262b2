import type { Id } from 'app/core/id';
import type { PageQuery } from './paging';
import type { Promotion } from './promotion';
import { PromotionType } from './promotion/promotionTypes';

/** A coupon that can be claimed. */
export interface ClaimableCoupon {
  promotion: Promotion;
  hasReceived?: boolean;
}

/** A coupon that the user holds. */
export interface UserPromotion {
  id: Id;
  /** 2 usable, 3 given away, -1 expired, -2 invalid */
  status: number;
  availableQuantity: number;
  startAt: number;
  endAt: number;
}

/** A coupon, and what the user has of it. */
export interface Coupon extends ClaimableCoupon {
  userPromotion?: UserPromotion;
}

export interface CouponsQuery extends PageQuery {
  /** 1 not yet used, 0 used */
  usedState?: number;
  /** -1 expired */
  status?: number;
  type?: number;
}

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
