import { sameId } from 'app/core/id';
import { useRefetchOn } from 'app/core/loading/useRefetchOn';
import { useStore } from 'app/core/store/hooks';
import { useState } from 'react';
import { useGetItem } from './ItemContext';

/**
 * Price, stock, offers and the day of delivery are others by tomorrow. Answers whether they are on their way: nobody has
 * asked for them, and nothing needs to say so.
 */
export function useRefreshStaleItem(): boolean {
  const { dispatch, getState } = useStore();
  const readItem = useGetItem();
  const [isRefreshing, setIsRefreshing] = useState(false);
  useRefetchOn('stale', async () => {
    const { itemId, regionId: loadedFor, isArbitrage } = readItem();
    if (loadedFor === undefined) return;
    const offers = isArbitrage ? undefined : dispatch({ type: 'item/getPromotions', payload: { itemId } });
    const { regionId } = getState().shop;
    // For another region `useReloadOnRegionChange` asks.
    if (!sameId(loadedFor, regionId)) return;
    setIsRefreshing(true);
    const loads = [offers, dispatch({ type: 'item/getItemInfo', payload: { itemId, regionId } })];
    await Promise.all(loads).finally(() => setIsRefreshing(false));
  });
  return isRefreshing;
}
