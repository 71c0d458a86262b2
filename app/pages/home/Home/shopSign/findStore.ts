import { eventBus } from 'app/core/eventBus';
import { sameId } from 'app/core/id';
import type { Dispatch } from 'app/core/store/action';
import type { ShareInfo } from 'app/domain/share';
import type { SpecialityStore } from 'app/models/specialityStores';
import { QINGDAO } from 'app/pages/storeFinder/useStoreCity';

/** Finds the partner shop of the home page banner in the store finder. Returns the banner's own data as a fallback. */
export async function findStore(
  shop: NonNullable<ShareInfo['shopSign']>,
  dispatch: Dispatch,
): Promise<SpecialityStore> {
  const { outerId, latitude, longitude, authAt } = shop;
  try {
    const location = eventBus.last('location');
    const payload = {
      cityId: shop.cityId || QINGDAO.cityId,
      latitude: location?.latitude,
      longitude: location?.longitude,
    };
    const stores = await dispatch({ type: 'specialityStores/getNearbyStores', payload });
    const store = stores?.find(({ specialShopCode }) => sameId(specialShopCode, outerId));
    if (store?.name) return store;
  } catch {
    // Ignore errors, because the banner's own data is enough.
  }
  return {
    shopName: shop.name,
    specialShopCode: outerId,
    customerBossTel: shop.username,
    shopAddress: shop.address,
    distance: 0,
    latitude,
    longitude,
    authAt,
  };
}
