import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import type { RetailerRankInfo } from 'app/records/retailer';
import { loadRetailerInfo } from 'app/services/retailer';

export interface RetailerState {
  /** Empty for somebody who promotes nothing. */
  info: Partial<RetailerRankInfo>;
}

export interface RetailerActions {
  'retailer/setInfo': Action<{ payload: RetailerState['info'] }>;
  'retailer/loadRetailerInfo': Action;
}

export const retailer = createModel({
  namespace: 'retailer',
  state: { info: {} },
  reducers: {
    setInfo: (state, { payload }) => ({ ...state, info: payload }),
  },
  effects: {
    *loadRetailerInfo() {
      yield* put({ type: 'retailer/setInfo', payload: (yield* call(loadRetailerInfo)) ?? {} });
    },
  },
  latest: ['loadRetailerInfo'],
});
