import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { createModel, notBuilt } from 'app/core/store/model';

export type ShopState = Record<never, never>;

export interface ShopActions {
  'shop/initialAddress': Action<{ payload: { regionId?: Id } }>;
  'shop/getShopInfo': Action<{ shopId?: Id }>;
}

export const shop = createModel({
  namespace: 'shop',
  state: {},
  effects: {
    initialAddress: notBuilt,
    getShopInfo: notBuilt,
  },
});
