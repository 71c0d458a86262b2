import { getErrorMessage } from 'app/core/http/getErrorMessage';
import { RequestError } from 'app/core/http/httpClient';
import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call } from 'app/core/store/effects';
import type { EffectsOf } from 'app/core/store/model';
import type { Coupon, CouponGift, CouponsQuery, UserCoupon } from 'app/domain/coupon';
import type { Paging } from 'app/domain/paging';
import {
  donationCoupons,
  getAllCoupons,
  getCouponsData,
  getItemCoupons,
  getOrderCoupons,
  postExchangeCode,
  receiveCoupon,
} from 'app/services/coupons';

export interface CouponActions {
  'user/getCouponsData': Action<{ params?: CouponsQuery }, Paging<UserCoupon>>;
  'user/getItemCoupons': Action<{ params?: object }, Paging<Coupon>>;
  'user/getOrderCoupons': Action<{ params?: object }, Paging<Coupon>>;
  'user/getAllCoupons': Action<{ params?: object }, Coupon[]>;
  'user/receiveCoupon': Action<{ couponId: Id }, boolean>;
  /** Resolves to whether the other user got the coupon. */
  'user/donationCoupons': Action<{ payload: CouponGift }, boolean>;
  'user/postExchangeCode': Action<
    { payload: { id: Id; couponCode: string } },
    { success: boolean; msg: string }
  >;
}

/** Wraps a list in a page, for endpoints without paging. */
const singlePage = (rows: Coupon[] = []): Paging<Coupon> => ({
  data: rows,
  total: rows.length,
  empty: rows.length === 0,
});

const RECEIVED = '恭喜您！领取成功！优惠券已放入您的优惠券中心，开始愉快的买买买吧！';

export const couponEffects: EffectsOf<CouponActions> = {
  getCouponsData: ({ params }) => call(getCouponsData, params),
  *getItemCoupons({ params }) {
    return singlePage(yield* call(getItemCoupons, params));
  },
  *getOrderCoupons({ params }) {
    return singlePage(yield* call(getOrderCoupons, params));
  },
  getAllCoupons: ({ params }) => call(getAllCoupons, params),
  receiveCoupon: ({ couponId }) => call(receiveCoupon, couponId),
  donationCoupons: ({ payload }) => call(donationCoupons, payload),

  *postExchangeCode({ payload }) {
    try {
      yield* call(postExchangeCode, payload);
      return { success: true, msg: RECEIVED };
    } catch (failure) {
      if (!(failure instanceof RequestError && failure.isRejection)) throw failure;
      return { success: false, msg: getErrorMessage(failure, '') };
    }
  },
};
