import { useAppState, useDispatch } from 'app/core/store/hooks';
import { useContext } from 'react';
import { addToCart, type Selection } from '../buy/buyActions';
import { ItemIdContext } from './ItemContext';

/** Puts a choice into the cart. When the shop refuses it, the goods may be gone: the screen looks anew. */
export function useFillCart() {
  const dispatch = useDispatch();
  const itemId = useContext(ItemIdContext);
  const regionId = useAppState(({ shop }) => shop.regionId);
  return async (selection: Selection) => {
    try {
      return await addToCart(dispatch, selection);
    } catch (failure) {
      void dispatch({ type: 'item/getItemInfo', payload: { itemId, regionId } }).catch(() => {});
      throw failure;
    }
  };
}
