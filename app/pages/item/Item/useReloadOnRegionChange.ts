import { sameId } from 'app/core/id';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { useContext, useEffect } from 'react';
import { ItemIdContext, useItem } from './ItemContext';

/** Reloads the price and stock if the delivery region changes, here or on another screen. */
export function useReloadOnRegionChange() {
  const dispatch = useDispatch();
  const itemId = useContext(ItemIdContext);
  const regionId = useAppState(({ shop }) => shop.regionId);
  const loadedFor = useItem((entry) => entry.regionId);
  useEffect(() => {
    if (loadedFor === undefined || sameId(loadedFor, regionId)) return;
    dispatch({ type: 'item/getItemInfo', payload: { itemId, regionId } }).catch(() => {});
  }, [dispatch, itemId, regionId, loadedFor]);
}
