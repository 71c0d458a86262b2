import { useLocation } from 'app/core/device/useLocation';
import { type Id, sameId } from 'app/core/id';
import { useAppState } from 'app/core/store/hooks';

export interface StoreCity {
  cityId: Id;
  /** Without its "市"; empty for a link that names the city by its code alone. */
  cityName: string;
  latitude?: number;
  longitude?: number;
}

export const QINGDAO = { cityId: 370200, cityName: '青岛' };

export const shortCityName = (name = '') => name.replace(/市$/, '');

/** The city that a screen was opened for, else the one where the device is. Nothing until that is known. */
export function useStoreCity(routeParams: Partial<StoreCity>): StoreCity | undefined {
  const location = useLocation();
  if (routeParams.cityId) {
    const { latitude = location?.latitude, longitude = location?.longitude } = routeParams;
    return { cityId: routeParams.cityId, cityName: shortCityName(routeParams.cityName), latitude, longitude };
  }
  if (!location) return undefined;
  const { adcode, city, latitude, longitude } = location;
  // The last two digits of a region's code are its district.
  const located = adcode && { cityId: Math.trunc(Number(adcode) / 100) * 100, cityName: shortCityName(city) };
  return { ...(located || QINGDAO), latitude, longitude };
}

/** The city's name, if need be as its stores have it. */
export function useCityName({ cityId, cityName }: Partial<StoreCity> = {}): string {
  const loadedName = useAppState(({ specialityStores }) =>
    sameId(specialityStores.cityId, cityId) ? specialityStores.cityName : undefined,
  );
  return cityName || shortCityName(loadedName);
}
