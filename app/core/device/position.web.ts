import { toQueryString, withQuery } from 'app/core/http/url';
import { settings } from 'app/core/settings';
import type { Position } from './position';

const pageLoaded = () =>
  new Promise<void>((resolve) => {
    if (document.readyState === 'complete') resolve();
    else window.addEventListener('load', () => resolve(), { once: true });
  });

/**
 * Asks for permission once the page has loaded, then resolves to the position. Rejects without asking if no geocoding
 * service is configured, because the app couldn't find out the region.
 */
export async function getPosition(timeout: number): Promise<Position> {
  if (!settings.placeNames) throw new Error('No geocoding service is configured (EXPO_PUBLIC_PLACE_NAMES)');
  await pageLoaded();
  const { coords } = await new Promise<GeolocationPosition>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(resolve, reject, { timeout }),
  );
  return { latitude: coords.latitude, longitude: coords.longitude };
}

/** Resolves to the Chinese names of the regions that contain a position, from the country down. */
export async function getPlaceNames({ latitude: lat, longitude: lon }: Position): Promise<string[]> {
  const query = toQueryString({ format: 'jsonv2', 'accept-language': 'zh-CN', lat, lon });
  const response = await fetch(withQuery(settings.placeNames, query));
  const { address = {} }: { address?: Record<string, string> } = await response.json();
  return Object.values(address).reverse();
}
