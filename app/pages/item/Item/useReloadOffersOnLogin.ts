import { useAppState, useDispatch } from 'app/core/store/hooks';
import { isLoaded } from 'app/models/item/entry';
import { useEffect, useRef } from 'react';
import { useGetItem } from './ItemContext';

/**
 * What was booked, claimed or may be bought is another matter for whoever has just logged in or out, and a partner's
 * shop has prices of its own.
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
