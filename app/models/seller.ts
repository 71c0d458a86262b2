import { isO2OShopId } from 'app/core/http/shopId';
import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call, put, select } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import { getUnreadNoticeNum } from 'app/services/seller';
import { type SalesActions, type SalesState, salesEffects } from './seller/sales';

export interface SellerState extends SalesState {
  /** Notices of the headquarters. */
  unReadNoticeNum: number;
}

export interface SellerActions extends SalesActions {
  'seller/success': Action<{ payload: Partial<SellerState> }>;
  /** Only owners of a partner shop get notices. */
  'seller/getUnreadNoticeNum': Action<{ payload: { menuId: Id } }>;
}

export const seller = createModel({
  namespace: 'seller',
  state: { unReadNoticeNum: 0 },
  reducers: {
    success: (state, { payload }) => ({ ...state, ...payload }),
  },
  effects: {
    ...salesEffects,
    *getUnreadNoticeNum({ payload: { menuId } }) {
      const shopId = yield* select(({ user }) => user.loginInfo.extra?.o2oShopId);
      if (!isO2OShopId(shopId)) return;
      const unReadNoticeNum = yield* call(getUnreadNoticeNum, menuId);
      yield* put({ type: 'seller/success', payload: { unReadNoticeNum } });
    },
  },
  latest: ['getUnreadNoticeNum', 'getSellerOrderDetail', 'getRefundDetail'],
});
