import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { createModel, notBuilt } from 'app/core/store/model';

/** A store of the maker's own network. */
export interface SpecialityStore {
  specialShopCode?: Id;
  shopName?: string;
  name?: string;
  shopAddress?: string;
  customerBossTel?: string;
  distance?: number | string;
  latitude?: number | string;
  longitude?: number | string;
  authAt?: number | string;
}

export type SpecialityStoresState = Record<never, never>;

export interface SpecialityStoresActions {
  'specialityStores/getNearbyStores': Action<
    { payload: { cityId: Id; longitude?: number; latitude?: number } },
    SpecialityStore[] | undefined
  >;
}

export const specialityStores = createModel({
  namespace: 'specialityStores',
  state: {},
  effects: { getNearbyStores: notBuilt },
});
