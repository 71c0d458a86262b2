import { useLocation } from 'app/core/device/useLocation';
import type { Id } from 'app/core/id';

export interface StoreCity {
  cityId: Id;
  /** Without its "市". */
  cityName: string;
  latitude?: number;
  longitude?: number;
}

const QINGDAO = { cityId: 370200, cityName: '青岛' };

export const shortCityName = (name = '') => name.replace(/市$/, '');

/** The city that a screen was opened for, else the one where the device is. Nothing until that is known. */
export function useStoreCity(given: Partial<StoreCity>): StoreCity | undefined {
  const location = useLocation();
  if (given.cityId) {
    const { latitude = location?.latitude, longitude = location?.longitude } = given;
    return { cityId: given.cityId, cityName: shortCityName(given.cityName), latitude, longitude };
  }
  if (!location) return undefined;
  const { adcode, city, latitude, longitude } = location;
  // The last two digits of a region's code are its district.
  const located = adcode && { cityId: Math.trunc(Number(adcode) / 100) * 100, cityName: shortCityName(city) };
  return { ...(located || QINGDAO), latitude, longitude };
}
