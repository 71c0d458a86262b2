import type { Action } from 'app/core/store/action';
import { createModel, notBuilt } from 'app/core/store/model';

export type CartState = Record<never, never>;

export interface CartActions {
  'cart/getUserCart': Action;
  'cart/getCartCoupon': Action;
  'cart/getCartCount': Action;
}

export const cart = createModel({
  namespace: 'cart',
  state: {},
  effects: {
    getUserCart: notBuilt,
    getCartCoupon: notBuilt,
    getCartCount: notBuilt,
  },
});
