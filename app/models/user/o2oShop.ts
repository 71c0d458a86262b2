import { recoverFromServer } from 'app/core/http/unknownOutcome';
import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call, put, putAndWait, select } from 'app/core/store/effects';
import type { EffectsOf, SagaGenerator } from 'app/core/store/model';
import type {
  CommissionProduct,
  CommissionQuery,
  MonthlySettlement,
  ShareOrder,
} from 'app/domain/commission';
import { emptyStatistics, getSettlement } from 'app/domain/commission/settlement';
import type { Paging } from 'app/domain/paging';
import type { O2OShop, SunCodeOptions } from 'app/domain/shop';
import {
  getO2OCommissionRule,
  getO2OHistoryCommissionInfo,
  getO2ORuleDesc,
  getO2OShareOrderList,
  getO2OShareRefundsList,
  getO2OStatisticsInfo,
} from 'app/services/commission';
import {
  changeShopRebateShowStatus,
  createO2OShop,
  getO2OShopDetail,
  getO2OShopSunCode,
  getShopRebateShowStatus,
  modifiedO2OShopMobile,
  syncO2OShopMessage,
} from 'app/services/o2oShop';
import { getShopInfo } from 'app/services/shop';
import { loadAccountWithRoles } from './loadAccountWithRoles';

type Params = { payload: { params?: CommissionQuery } };

export interface O2OShopActions {
  'user/getO2OStatisticsInfo': Action;
  /** Products of the user's own shop, with their commission. */
  'user/getO2OCommissionRule': Action<Params, Paging<CommissionProduct>>;
  'user/getO2OHistoryCommissionInfo': Action<
    { payload: { params: { settleMonth: string } } },
    MonthlySettlement
  >;
  'user/getO2OShareOrderList': Action<{ params?: CommissionQuery }, Paging<ShareOrder>>;
  'user/getO2OShareRefundsList': Action<{ params?: CommissionQuery }, Paging<ShareOrder>>;
  /** The commission rules as HTML. */
  'user/getO2ORuleDesc': Action<Record<never, never>, string>;
  'user/getO2OShopInfo': Action<{ payload: { shopId: Id } }, O2OShop>;
  /** Resolves to the image URL of the QR code for the shop's mini program. */
  'user/getO2OShopSunCode': Action<{ payload: { params: SunCodeOptions; querys: { shopId?: Id } } }, string>;
  'user/getO2OShopDetail': Action<{ payload: { outerId: string } }, boolean>;
  'user/syncO2OShopMessage': Action<{ payload: object }, boolean>;
  'user/createO2OShop': Action<{ payload: object }, boolean>;
  'user/modifiedO2OShopMobile': Action<{ payload: object }, boolean>;
  'user/getShopRebateShowStatus': Action<{ payload: { id: Id } }, boolean>;
  /** Toggles whether the shop shows its commissions. `isShown` is the current value. */
  'user/changeShopRebateShowStatus': Action<{ payload: { id: Id; isShown: boolean } }>;
}

/**
 * Returns the ID of the user's partner shop. Only shop owners need it, so if it is missing, the account was loaded
 * incompletely and is loaded again.
 */
function* ownShopId(): SagaGenerator<Id | undefined> {
  const { loginInfo } = yield* loadAccountWithRoles();
  if (loginInfo.extra?.o2oShopId) return loginInfo.extra.o2oShopId;
  yield* putAndWait({ type: 'user/getUserInfo' });
  return yield* select(({ user }) => user.loginInfo.extra?.o2oShopId);
}

export const o2oShopEffects: EffectsOf<O2OShopActions> = {
  *getO2OStatisticsInfo() {
    const o2oStatisticsInfo = { ...emptyStatistics, ...(yield* call(getO2OStatisticsInfo)) };
    yield* put({ type: 'user/success', payload: { o2oStatisticsInfo } });
  },
  *getO2OCommissionRule({ payload: { params } }) {
    return yield* call(getO2OCommissionRule, { ...params, shopId: yield* ownShopId() });
  },
  *getO2OHistoryCommissionInfo({ payload: { params } }) {
    return getSettlement(yield* call(getO2OHistoryCommissionInfo, params));
  },
  getO2OShareOrderList: ({ params = {} }) => call(getO2OShareOrderList, params),
  getO2OShareRefundsList: ({ params = {} }) => call(getO2OShareRefundsList, params),
  *getO2ORuleDesc() {
    return (yield* call(getO2ORuleDesc))?.value ?? '';
  },
  getO2OShopInfo: ({ payload: { shopId } }) => call(getShopInfo, shopId),
  getO2OShopSunCode: ({ payload: { params, querys } }) => call(getO2OShopSunCode, params, querys),
  getO2OShopDetail: ({ payload: { outerId } }) => call(getO2OShopDetail, { outerId }),
  syncO2OShopMessage: ({ payload }) => call(syncO2OShopMessage, payload),
  createO2OShop: ({ payload }) => call(createO2OShop, payload),
  modifiedO2OShopMobile: ({ payload }) => call(modifiedO2OShopMobile, payload),
  getShopRebateShowStatus: ({ payload: { id } }) => call(getShopRebateShowStatus, { id }),
  *changeShopRebateShowStatus({ payload: { id, isShown } }) {
    yield* call(
      recoverFromServer,
      () => changeShopRebateShowStatus(id),
      async () => (await getShopRebateShowStatus({ id })) !== isShown,
    );
  },
};
