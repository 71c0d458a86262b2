import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { createModel, notBuilt } from 'app/core/store/model';
import type { O2OShop } from 'app/services/o2oShop';

export interface ShopState {
  /** The current partner shop. */
  shopInfo: Partial<O2OShop>;
}

export interface ShopActions {
  'shop/initialAddress': Action<{ payload: { regionId?: Id } }>;
  'shop/getShopInfo': Action<{ shopId?: Id }>;
}

export const shop = createModel({
  namespace: 'shop',
  state: { shopInfo: {} },
  effects: {
    initialAddress: notBuilt,
    getShopInfo: notBuilt,
  },
});
