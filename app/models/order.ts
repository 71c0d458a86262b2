import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { createModel, notBuilt } from 'app/core/store/model';

export type OrderState = Record<never, never>;

export interface OrderActions {
  'order/getOrderCount': Action;
  'order/getOrderDetail': Action<{ param: { orderId: Id } }>;
  'order/getCommentsTagsList': Action<{ payload: { itemId: Id } }>;
  'order/getOrderInstallInfo': Action<{ payload: object }>;
  /** Pays with points; answers whether the order stands. */
  'order/createExchangeOrder': Action<{ params: { receiverInfoId: Id; skuId?: Id } }, unknown>;
}

export const order = createModel({
  namespace: 'order',
  state: {},
  effects: {
    getOrderCount: notBuilt,
    getOrderDetail: notBuilt,
    getCommentsTagsList: notBuilt,
    getOrderInstallInfo: notBuilt,
    createExchangeOrder: notBuilt,
  },
});
