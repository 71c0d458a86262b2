import { sameId } from 'app/core/id';
import { useRefetchOn } from 'app/core/loading/useRefetchOn';
import { useStore } from 'app/core/store/hooks';
import { useState } from 'react';
import { useGetItem } from './ItemContext';

/**
 * Refreshes the price, stock, promotions and delivery date when they are stale. Returns whether that is in progress, so
 * that the screen shows no spinner for it.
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
    // If the region has changed, `useReloadOnRegionChange` loads the item.
    if (!sameId(loadedFor, regionId)) return;
    setIsRefreshing(true);
    const loads = [offers, dispatch({ type: 'item/getItemInfo', payload: { itemId, regionId } })];
    await Promise.all(loads).finally(() => setIsRefreshing(false));
  });
  return isRefreshing;
}
