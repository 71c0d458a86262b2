import type { Id } from 'app/core/id';
import { settings } from 'app/core/settings';
import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import type { CityRecord, SpecialityStore, StoreQuery } from 'app/domain/store';
import { getAddress } from 'app/services/shop';
import { getCities, getNearbyStores } from 'app/services/specialityStores';

export type { SpecialityStore };

export interface SpecialityStoresState {
  /** The city that stores were loaded for last. */
  cityId: Id;
  cityName?: string;
  cities: CityRecord[];
  /** Stores in the list and on the map. */
  stores: SpecialityStore[];
  /** Other stores near the one that is open. */
  stores2: SpecialityStore[];
  /** The nearest store, shown on item screens. */
  nearestStore?: SpecialityStore;
}

export interface SpecialityStoresActions {
  'specialityStores/getNearbyStores': Action<{ payload: StoreQuery }, SpecialityStore[]>;
  'specialityStores/getNearbyStores2': Action<{ payload: StoreQuery }, SpecialityStore[]>;
  'specialityStores/getNearestStores': Action<{ payload: StoreQuery }>;
  'specialityStores/resetNearbyStores': Action;
  'specialityStores/getCities': Action;
  'specialityStores/success': Action<{ payload: Partial<SpecialityStoresState> }>;
}

const setStores = (payload: Partial<SpecialityStoresState>) =>
  put({ type: 'specialityStores/success', payload });

/** Loads the name of a city. Resolves to undefined if the request fails, because the name is optional. */
const fetchCityName = (cityId: Id) =>
  getAddress(cityId).then(
    (region) => region?.cityName ?? undefined,
    () => undefined,
  );

function* loadStores(query: StoreQuery) {
  const stores = yield* call(getNearbyStores, query);
  const cityName = query.cityName || stores[0]?.cityName || (yield* call(fetchCityName, query.cityId));
  return { stores, city: { cityId: query.cityId, cityName } };
}

export const specialityStores = createModel({
  namespace: 'specialityStores',
  state: { cityId: settings.defaultRegionId, cities: [], stores: [], stores2: [] },
  reducers: {
    success: (state, { payload }) => ({ ...state, ...payload }),
  },
  effects: {
    *getNearbyStores({ payload }) {
      const { stores, city } = yield* loadStores(payload);
      yield* setStores({ stores, ...city });
      return stores;
    },
    *getNearbyStores2({ payload }) {
      const { stores, city } = yield* loadStores(payload);
      yield* setStores({ stores2: stores, ...city });
      return stores;
    },
    *getNearestStores({ payload }) {
      const { stores, city } = yield* loadStores(payload);
      yield* setStores({ nearestStore: stores[0], ...city });
    },
    *resetNearbyStores() {
      yield* setStores({ stores: [] });
    },
    *getCities() {
      yield* setStores({ cities: yield* call(getCities) });
    },
  },
  latest: ['getNearbyStores', 'getNearbyStores2', 'getNearestStores'],
  keepOnAccountChange: 'all',
});
