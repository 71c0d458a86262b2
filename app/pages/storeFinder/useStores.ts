import { type RequestState, useRequest } from 'app/core/loading/useRequest';
import { useDispatch } from 'app/core/store/hooks';
import type { SpecialityStore } from 'app/domain/store';
import { useRef } from 'react';
import type { StoreCity } from './useStoreCity';

/**
 * Loads the stores of a city, nearest first, optionally only those whose name or address contains a text. The previous
 * stores stay visible while the user types, and when the stores are loaded again for the user's location.
 */
export function useStores(
  city: StoreCity | undefined,
  nameOrAddress?: string,
): RequestState<readonly SpecialityStore[] | undefined> {
  const dispatch = useDispatch();
  const { cityId, cityName, latitude, longitude } = city ?? {};
  const request = useRequest(async () => {
    if (!cityId) return undefined;
    const payload = {
      cityId,
      cityName: cityName || undefined,
      latitude,
      longitude,
      nameOrAddress: nameOrAddress || undefined,
    };
    return dispatch({ type: 'specialityStores/getNearbyStores', payload });
  }, [dispatch, cityId, cityName, latitude, longitude, nameOrAddress]);
  const found = useRef({ cityId, stores: request.data });
  if (request.data || found.current.cityId !== cityId) found.current = { cityId, stores: request.data };
  return request.isLoading ? { ...request, data: found.current.stores } : request;
}
