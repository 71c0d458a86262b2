import { Toast } from 'app/components/overlay/Toast';
import { getErrorMessage } from 'app/core/http/getErrorMessage';
import type { Id } from 'app/core/id';
import { sameId } from 'app/core/id';
import { settings } from 'app/core/settings';
import { getStore } from 'app/core/storage/deviceStore';
import type { Action } from 'app/core/store/action';
import { call, put, select } from 'app/core/store/effects';
import { markAsReported } from 'app/core/store/failures';
import { createModel } from 'app/core/store/model';
import type { CheckedRegion } from 'app/domain/address';
import type { ItemCard } from 'app/domain/item';
import type { Paging } from 'app/domain/paging';
import type { SearchQuery, SearchResult } from 'app/domain/search';
import type { O2OShop } from 'app/domain/shop';
import { getSearchResult } from 'app/services/search';
import { getAddress, getShopInfo, getShopRecommendItem } from 'app/services/shop';
import { storeRegionId } from 'app/shell/location';
import { type MerchantActions, type MerchantState, merchantEffects, merchantState } from './shop/merchant';

export interface AddressLevel {
  id: number;
  name: string;
}

export interface ShopState extends MerchantState {
  /** The delivery region. Prices, stock and shipping costs depend on it. */
  regionId: Id;
  /** Whether the user has selected a region since the app started. Geolocation must not overwrite it then. */
  isRegionSelected: boolean;
  /** Province, city and district of the region. */
  address: AddressLevel[];
  addressText: string;
  /** The partner shop that the user is in. */
  shopInfo: Partial<O2OShop>;
  /** Whether the delivery region is known. Items wait for this before they load. */
  initialize: boolean;
}

export interface ShopActions extends MerchantActions {
  'shop/success': Action<{ payload: Partial<ShopState> }>;
  /** Sets the delivery region from the device's storage or location, unless the user has selected another one. */
  'shop/initialAddress': Action<{ payload: { regionId?: Id } }>;
  /** Sets the delivery region that the user has selected. */
  'shop/setRegionId': Action<{ payload: { regionId: Id } }>;
  'shop/setAddress': Action<{ payload: { address: AddressLevel[] } }>;
  'shop/getShopInfo': Action<{ shopId?: Id | null }, O2OShop>;
  'shop/getSearchResult': Action<{ params: SearchQuery }, SearchResult>;
  'shop/getShopRecommendItem': Action<{ params: object }, Paging<ItemCard>>;
}

export const defaultRegionId = settings.defaultRegionId;

const toAddressState = (address: AddressLevel[]) => ({
  address,
  addressText: address.map(({ name }) => name).join(''),
});

/** Returns province, city and district, or undefined if the server omitted one of them. */
function getAddressLevels(region?: CheckedRegion): AddressLevel[] | undefined {
  if (!region) return undefined;
  const levels = [
    { id: region.provinceId, name: region.provinceName },
    { id: region.cityId, name: region.cityName },
    { id: region.regionId, name: region.regionName },
  ];
  const isComplete = (level: { id: number | null; name: string | null }): level is AddressLevel =>
    level.id != null && level.name != null;
  return levels.every(isComplete) ? levels : undefined;
}

function* applyRegion(region?: CheckedRegion) {
  const levels = getAddressLevels(region);
  if (!levels) return yield* call(storeRegionId, defaultRegionId);
  const regionId = levels[2].id;
  const { shop, item } = yield* select((state) => state);
  yield* put({ type: 'shop/success', payload: { ...toAddressState(levels), regionId } });
  const openItem = item.itemStack.at(-1);
  if (openItem && !sameId(regionId, shop.regionId)) {
    yield* put({ type: 'item/getItemInfo', payload: { itemId: openItem.itemId, regionId } });
  }
}

export const shop = createModel({
  namespace: 'shop',
  state: {
    regionId: defaultRegionId,
    isRegionSelected: false,
    ...toAddressState([
      { id: 370000, name: '山东省' },
      { id: 370200, name: '青岛市' },
      { id: 370202, name: '市南区' },
    ]),
    shopInfo: {},
    ...merchantState,
    initialize: false,
  },
  reducers: {
    success: (state, { payload }) => ({ ...state, ...payload }),
  },
  effects: {
    ...merchantEffects,
    *initialAddress({ payload: { regionId } }) {
      const isFirstTry = !(yield* select(({ shop }) => shop.initialize));
      try {
        const region = yield* call(getAddress, regionId || defaultRegionId);
        if (!(yield* select(({ shop }) => shop.isRegionSelected))) yield* applyRegion(region);
      } catch (failure) {
        // Tell the user once, because the screens don't show that their prices are for the default region.
        if (isFirstTry) Toast.info(getErrorMessage(failure));
        markAsReported(failure);
        throw failure;
      } finally {
        // Items wait for this. After an error, they load for the default region.
        yield* put({ type: 'shop/success', payload: { initialize: true } });
      }
    },
    *setRegionId({ payload: { regionId } }) {
      yield* put({ type: 'shop/success', payload: { regionId, isRegionSelected: true } });
      yield* call(storeRegionId, regionId);
    },
    *setAddress({ payload: { address } }) {
      yield* put({ type: 'shop/success', payload: toAddressState(address) });
    },
    *getShopInfo({ shopId }) {
      const shopInfo = yield* call(getShopInfo, shopId);
      yield* put({ type: 'shop/success', payload: { shopInfo } });
      return shopInfo;
    },
    *getSearchResult({ params }) {
      const clientId = yield* call(getStore, 'quorvil-deviceId');
      return yield* call(getSearchResult, { ...params, clientId });
    },
    getShopRecommendItem: ({ params }) => call(getShopRecommendItem, params),
  },
  latest: ['initialAddress'],
  retryUntilLoaded: ['initialAddress', 'getShopInfo'],
  leading: ['updateO2OShopRelativeInfo'],
  keepOnAccountChange: ['regionId', 'isRegionSelected', 'address', 'addressText', 'shopInfo', 'initialize'],
});
