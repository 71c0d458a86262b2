import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import type { IntegralExchangeGroup, PointsOrder } from 'app/domain/exchange';
import type { PageQuery, Paging } from 'app/domain/paging';
import { getIntegralExchangeItems, getIntegralExchangeRecords, getVirtualCode } from 'app/services/exchange';

export interface MallState {
  integralExchangeItems: IntegralExchangeGroup[];
}

export interface MallActions {
  'mall/success': Action<{ payload: Partial<MallState> }>;
  'mall/getIntegralExchangeItems': Action;
  'mall/getIntegralExchangeRecords': Action<{ payload: PageQuery }, Paging<PointsOrder>>;
  /** Resolves to the code of a digital product that was paid for with points. */
  'mall/getVirtualCode': Action<{ payload: { orderId: Id } }, { redeemCode: string }>;
}

/** Items that can be paid for with points, and the user's previous exchanges. */
export const mall = createModel({
  namespace: 'mall',
  state: { integralExchangeItems: [] },
  reducers: {
    success: (state, { payload }) => ({ ...state, ...payload }),
  },
  effects: {
    *getIntegralExchangeItems() {
      const integralExchangeItems = yield* call(getIntegralExchangeItems);
      yield* put({ type: 'mall/success', payload: { integralExchangeItems } });
    },
    getIntegralExchangeRecords: ({ payload: { pageNo, pageSize = 10 } }) =>
      call(getIntegralExchangeRecords, { pageNo, pageSize }),
    getVirtualCode: ({ payload: { orderId } }) => call(getVirtualCode, orderId),
  },
  latest: ['getIntegralExchangeItems'],
  keepOnAccountChange: 'all',
});
