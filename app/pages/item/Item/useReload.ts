import { RouteKeyContext } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import { useContext } from 'react';
import { ItemIdContext } from './ItemContext';

/** Opens the item again after it couldn't be loaded. */
export function useReload() {
  const dispatch = useDispatch();
  const itemId = useContext(ItemIdContext);
  const key = useContext(RouteKeyContext);
  return () => {
    void dispatch({ type: 'item/initPower', payload: { itemId } });
    return dispatch({ type: 'item/initItem', payload: { itemId, key } });
  };
}
