import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { createModel, notBuilt } from 'app/core/store/model';

export type RefundState = Record<never, never>;

export interface RefundActions {
  'refund/getRefundDetail': Action<{ afterSaleId: Id }>;
}

export const refund = createModel({
  namespace: 'refund',
  state: {},
  effects: {
    getRefundDetail: notBuilt,
  },
});
