import GetLocation from 'react-native-get-location';
import { nativePhone } from './nativePhone';

export interface Position {
  latitude: number;
  longitude: number;
}

/**
 * Asks the user, and then Android itself, roughly where the device is: many phones have no other service that knows.
 * The time for an answer begins after the user's.
 */
export async function getPosition(timeout: number): Promise<Position> {
  const { latitude, longitude } = await GetLocation.getCurrentPosition({
    enableHighAccuracy: false,
    timeout,
  });
  return { latitude, longitude };
}

/** What the places around a position are called, from the province down. */
export const getPlaceNames = ({ latitude, longitude }: Position): Promise<string[]> =>
  nativePhone.getPlaceNames(latitude, longitude);

/** Where the device is, with the code of its region and the name of its city. */
export interface CheckedLocation extends Position {
  adcode: string;
  city: string;
}
