import { useAppState, useDispatch } from 'app/core/store/hooks';
import { isLoaded } from 'app/models/item/entry';
import { useEffect, useRef } from 'react';
import { useGetItem } from './ItemContext';

/**
 * Reloads the promotions after a login or logout, because bookings, coupons and staff offers depend on the user. If the
 * partner shop has changed, reloads the item too, because each shop has its own prices.
 */
export function useReloadOffersOnLogin() {
  const dispatch = useDispatch();
  const readItem = useGetItem();
  const userId = useAppState(({ user }) => user.userId);
  const shopId = useAppState(({ system }) => system.shopIdToken);
  const loadedFor = useRef({ userId, shopId });
  useEffect(() => {
    const previous = loadedFor.current;
    if (previous.userId === userId && previous.shopId === shopId) return;
    loadedFor.current = { userId, shopId };
    const entry = readItem();
    if (!isLoaded(entry) || entry.isArbitrage) return;
    const { itemId, regionId } = entry;
    dispatch({ type: 'item/getPromotions', payload: { itemId, shouldClear: true } }).catch(() => {});
    if (previous.shopId !== shopId) {
      dispatch({ type: 'item/getItemInfo', payload: { itemId, regionId } }).catch(() => {});
    }
  }, [dispatch, readItem, userId, shopId]);
}
