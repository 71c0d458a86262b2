import type { Action } from 'app/core/store/action';
import { createModel, notBuilt } from 'app/core/store/model';

export type PayState = Record<never, never>;

export interface PayActions {
  'pay/getOrderInfo': Action<{ payload: object }>;
}

export const pay = createModel({
  namespace: 'pay',
  state: {},
  effects: {
    getOrderInfo: notBuilt,
  },
});
