import { toQueryString, withQuery } from 'app/core/http/url';
import { settings } from 'app/core/settings';
import type { Position } from './position';

const pageLoaded = () =>
  new Promise<void>((resolve) => {
    if (document.readyState === 'complete') resolve();
    else window.addEventListener('load', () => resolve(), { once: true });
  });

/** Asks the visitor, once the page is there. Nobody is asked where no service could tell what the place is called. */
export async function getPosition(timeout: number): Promise<Position> {
  if (!settings.placeNames) throw new Error('This build has no service for the names of places');
  await pageLoaded();
  const { coords } = await new Promise<GeolocationPosition>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(resolve, reject, { timeout }),
  );
  return { latitude: coords.latitude, longitude: coords.longitude };
}

/** What the places around a position are called, from the province down. A browser doesn't know that by itself. */
export async function getPlaceNames({ latitude: lat, longitude: lon }: Position): Promise<string[]> {
  const query = toQueryString({ format: 'jsonv2', 'accept-language': 'zh-CN', lat, lon });
  const answer = await fetch(withQuery(settings.placeNames, query));
  const { address = {} }: { address?: Record<string, string> } = await answer.json();
  return Object.values(address).reverse();
}
