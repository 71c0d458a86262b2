import {
  Accuracy,
  getCurrentPositionAsync,
  getLastKnownPositionAsync,
  requestForegroundPermissionsAsync,
  reverseGeocodeAsync,
} from 'expo-location';

export interface Position {
  latitude: number;
  longitude: number;
}

/** Asks the user whether the app may know where the device is. */
export async function mayLocate(): Promise<boolean> {
  const { granted } = await requestForegroundPermissionsAsync();
  return granted;
}

export async function getPosition(): Promise<Position> {
  const known = await getLastKnownPositionAsync();
  const { coords } =
    known ?? (await getCurrentPositionAsync({ accuracy: Accuracy.Low, mayShowUserSettingsDialog: false }));
  return { latitude: coords.latitude, longitude: coords.longitude };
}

/** What the places around a position are called, from the province down. */
export async function getPlaceNames(position: Position): Promise<string[]> {
  const [place] = await reverseGeocodeAsync(position);
  return [place?.region, place?.city, place?.subregion, place?.district].filter((name) => !!name) as string[];
}
