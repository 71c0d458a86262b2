import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import { couponStates, type UserCoupon } from 'app/domain/coupon';
import type { PageQuery, Paging } from 'app/domain/paging';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { getCouponsData } from 'app/services/coupons';

export interface QCodeState {
  /** Number of Q codes per tab, by index in `couponStates`. */
  counts: Record<number, number>;
}

export interface QCodeActions {
  'qCode/count': Action<{ payload: QCodeState['counts'] }>;
  /** Loads the user's Q codes (the brand's own coupon codes). `place` is the index of the tab in `couponStates`. */
  'qCode/listQCodes': Action<{ payload: PageQuery & { place: number } }, Paging<UserCoupon>>;
}

export const qCode = createModel({
  namespace: 'qCode',
  state: { counts: {} },
  reducers: {
    count: (state, { payload }) => ({ counts: { ...state.counts, ...payload } }),
  },
  effects: {
    *listQCodes({ payload: { place, pageNo = 1, pageSize = 10 } }) {
      const { query } = couponStates[place];
      const page = yield* call(getCouponsData, { type: PromotionType.qCode, pageNo, pageSize, ...query });
      yield* put({ type: 'qCode/count', payload: { [place]: page.total } });
      return page;
    },
  },
});
