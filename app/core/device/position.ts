import GetLocation from 'react-native-get-location';
import { nativePhone } from './nativePhone';

export interface Position {
  latitude: number;
  longitude: number;
}

/**
 * Asks for permission, then resolves to the approximate position. Uses Android's `LocationManager`, because many phones
 * lack Google's location service. The timeout starts after the user has decided.
 */
export async function getPosition(timeout: number): Promise<Position> {
  const { latitude, longitude } = await GetLocation.getCurrentPosition({
    enableHighAccuracy: false,
    timeout,
  });
  return { latitude, longitude };
}

/** Resolves to the Chinese names of the regions that contain a position, from the province down to the district. */
export const getPlaceNames = ({ latitude, longitude }: Position): Promise<string[]> =>
  nativePhone.getPlaceNames(latitude, longitude);

/** The device's position, with its region code and city name. */
export interface DeviceLocation extends Position {
  adcode: string;
  city: string;
}
