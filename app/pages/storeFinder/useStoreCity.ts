import { useLocation } from 'app/core/device/useLocation';
import { type Id, sameId } from 'app/core/id';
import { useAppState } from 'app/core/store/hooks';

export interface StoreCity {
  cityId: Id;
  /** The name without "市". Empty if a link contains only the city's ID. */
  cityName: string;
  latitude?: number;
  longitude?: number;
}

export const QINGDAO = { cityId: 370200, cityName: '青岛' };

export const removeCitySuffix = (name = '') => name.replace(/市$/, '');

/** Returns the city from the route params, or the one where the user is. Undefined until the location is known. */
export function useStoreCity(routeParams: Partial<StoreCity>): StoreCity | undefined {
  const location = useLocation();
  if (routeParams.cityId) {
    const { latitude = location?.latitude, longitude = location?.longitude } = routeParams;
    return {
      cityId: routeParams.cityId,
      cityName: removeCitySuffix(routeParams.cityName),
      latitude,
      longitude,
    };
  }
  if (!location) return undefined;
  const { adcode, city, latitude, longitude } = location;
  // The last two digits of a region code are the district. With 00, it is the code of the city.
  const located = adcode && {
    cityId: Math.trunc(Number(adcode) / 100) * 100,
    cityName: removeCitySuffix(city),
  };
  return { ...(located || QINGDAO), latitude, longitude };
}

/** Returns the city's name. If it is empty, the name from the loaded stores is used. */
export function useCityName({ cityId, cityName }: Partial<StoreCity> = {}): string {
  const loadedName = useAppState(({ specialityStores }) =>
    sameId(specialityStores.cityId, cityId) ? specialityStores.cityName : undefined,
  );
  return cityName || removeCitySuffix(loadedName);
}
