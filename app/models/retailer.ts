import { recoverFromServer } from 'app/core/http/unknownOutcome';
import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import type { ShareOrder } from 'app/domain/commission';
import type { PageQuery, Paging } from 'app/domain/paging';
import type {
  PushRule,
  Retailer,
  RetailerApplication,
  RetailerOrderQuery,
  RetailerRankInfo,
} from 'app/domain/retailer';
import * as service from 'app/services/retailer';

export interface RetailerState {
  /** The user's data as a promoter. Empty if they aren't one. */
  info: Partial<RetailerRankInfo>;
}

export interface RetailerActions {
  'retailer/setInfo': Action<{ payload: RetailerState['info'] }>;
  'retailer/loadRetailerInfo': Action;
  'retailer/getRule': Action<Record<never, never>, PushRule>;
  'retailer/getAuditingRetailers': Action<
    { payload: PageQuery & { key: string } },
    Paging<RetailerApplication>
  >;
  'retailer/auditRetailer': Action<{ payload: service.RetailerDecision; phoneNumber?: string }>;
  'retailer/listRetailers': Action<{ payload: PageQuery & { startAt?: string } }, Paging<Retailer>>;
  'retailer/unbindRetailer': Action<{ payload: { relationId: number } }>;
  'retailer/getRetailerOrders': Action<{ payload: RetailerOrderQuery }, Paging<ShareOrder>>;
  'retailer/getRetailerRefundOrders': Action<{ payload: RetailerOrderQuery }, Paging<ShareOrder>>;
  'retailer/getRetailerCommissionOrders': Action<{ payload: PageQuery }, Paging<ShareOrder>>;
  'retailer/getRetailerCommissionRefundOrders': Action<{ payload: PageQuery }, Paging<ShareOrder>>;
}

export const retailer = createModel({
  namespace: 'retailer',
  state: { info: {} },
  reducers: {
    setInfo: (state, { payload }) => ({ ...state, info: payload }),
  },
  effects: {
    *loadRetailerInfo() {
      yield* put({ type: 'retailer/setInfo', payload: (yield* call(service.loadRetailerInfo)) ?? {} });
    },
    getRule: () => call(service.getRuleDesc),
    getAuditingRetailers: ({ payload }) => call(service.getAuditingRetailers, payload),
    *auditRetailer({ payload, phoneNumber: key }) {
      yield* call(
        recoverFromServer,
        () => service.auditRetailer(payload),
        async () => {
          if (!key) return false;
          const { data = [] } = await service.getAuditingRetailers({ pageNo: 1, pageSize: 20, key });
          return !data.some(({ id }) => id === payload.id);
        },
      );
      yield* put({ type: 'order/getOrderCount' });
    },
    listRetailers: ({ payload }) => call(service.listRetailers, payload),
    unbindRetailer: ({ payload: { relationId } }) => call(service.unbindRetailer, relationId),
    getRetailerOrders: ({ payload }) => call(service.getRetailerOrders, payload),
    getRetailerRefundOrders: ({ payload }) => call(service.getRetailerRefundOrders, payload),
    getRetailerCommissionOrders: ({ payload }) => call(service.getRetailerCommissionOrders, payload),
    getRetailerCommissionRefundOrders: ({ payload }) =>
      call(service.getRetailerCommissionRefundOrders, payload),
  },
  latest: ['loadRetailerInfo'],
  leading: ['auditRetailer', 'unbindRetailer'],
});
