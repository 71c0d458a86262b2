import { useDispatch } from 'app/core/store/hooks';
import { useContext } from 'react';
import { ItemIdContext, useItem } from './ItemContext';

/** Returns a function that resets the error of an item and loads it again. */
export function useReloadItem() {
  const dispatch = useDispatch();
  const itemId = useContext(ItemIdContext);
  const key = useItem((entry) => entry.key);
  return () => {
    void dispatch({ type: 'item/initPower', payload: { itemId } });
    return dispatch({ type: 'item/initItem', payload: { itemId, key } });
  };
}
