import { isO2OShopId } from 'app/core/http/shopId';
import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call, put, select } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import type { Bank, O2OShopAgreement } from 'app/domain/merchant';
import * as service from 'app/services/seller';
import { type NoticeActions, type NoticeState, noticeEffects } from './seller/notices';
import { type SellerOrdersActions, type SellerOrdersState, sellerOrdersEffects } from './seller/orders';

export interface SellerState extends SellerOrdersState, NoticeState {
  /** Number of unread notices from headquarters. */
  unReadNoticeNum: number;
}

export interface SellerActions extends SellerOrdersActions, NoticeActions {
  'seller/success': Action<{ payload: Partial<SellerState> }>;
  /**
   * Loads the number of unread notices. Does nothing for other users than owners of partner shops, because they get no
   * notices.
   */
  'seller/getUnreadNoticeNum': Action<{ payload: { menuId: Id } }>;
  'seller/getBankList': Action<Record<never, never>, Bank[]>;
  'seller/getO2OProtocol': Action<Record<never, never>, O2OShopAgreement>;
  'seller/agreeO2OProtocol': Action<{ id: Id }, boolean>;
  'seller/submitContract': Action<{ payload: { shopId: Id } }, boolean>;
}

export const seller = createModel({
  namespace: 'seller',
  state: { unReadNoticeNum: 0, menus: [] },
  reducers: {
    success: (state, { payload }) => ({ ...state, ...payload }),
  },
  effects: {
    ...sellerOrdersEffects,
    ...noticeEffects,
    *getUnreadNoticeNum({ payload: { menuId } }) {
      const shopId = yield* select(({ user }) => user.loginInfo.extra?.o2oShopId);
      if (!isO2OShopId(shopId)) return;
      const unReadNoticeNum = yield* call(service.getUnreadNoticeNum, menuId);
      yield* put({ type: 'seller/success', payload: { unReadNoticeNum } });
    },
    getBankList: () => call(service.getBankList),
    getO2OProtocol: () => call(service.getO2OProtocol),
    agreeO2OProtocol: ({ id }) => call(service.agreeO2OProtocol, id),
    submitContract: ({ payload: { shopId } }) => call(service.submitContract, shopId),
  },
  latest: ['getUnreadNoticeNum', 'getSellerOrderDetail', 'getRefundDetail'],
});
