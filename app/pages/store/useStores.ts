import { useDispatch } from 'app/core/store/hooks';
import { useAnswer } from 'app/core/useAnswer';
import { useCallback } from 'react';
import type { StoreCity } from './useStoreCity';

/** The stores of a city, the nearest first; those that fit the text, if there is one. */
export function useStores(city: StoreCity | undefined, nameOrAddress?: string) {
  const dispatch = useDispatch();
  const { cityId, cityName, latitude, longitude } = city ?? {};
  return useAnswer(
    useCallback(async () => {
      if (!cityId) return undefined;
      const payload = { cityId, cityName, latitude, longitude, nameOrAddress: nameOrAddress || undefined };
      return dispatch({ type: 'specialityStores/getNearbyStores', payload });
    }, [dispatch, cityId, cityName, latitude, longitude, nameOrAddress]),
  );
}
