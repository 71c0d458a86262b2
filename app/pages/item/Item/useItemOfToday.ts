import { useStore } from 'app/core/store/hooks';
import { useWhenOld } from 'app/core/useWhenOld';
import { useReadItem } from './ItemContext';

/** Price, stock, offers and the day of delivery are others by tomorrow. */
export function useItemOfToday() {
  const { dispatch, getState } = useStore();
  const readItem = useReadItem();
  useWhenOld(() => {
    const { itemId, regionId: loadedFor, isArbitrage } = readItem();
    if (loadedFor === undefined) return;
    const { regionId } = getState().shop;
    dispatch({ type: 'item/getItemInfo', payload: { itemId, regionId } }).catch(() => {});
    if (!isArbitrage) dispatch({ type: 'item/getPromotions', payload: { itemId } }).catch(() => {});
  });
}
