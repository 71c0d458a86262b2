import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { topModal } from 'app/components/sheet/topModal';
import { RequestError } from 'app/core/http/httpClient';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { useIsMounted } from 'app/core/useIsMounted';
import { useContext } from 'react';
import { addToCart, type Selection } from '../buy/buyActions';
import { ItemIdContext } from './ItemContext';

/** Puts a choice into the cart. When the shop refuses it, the goods may be gone: the screen looks anew. */
export function useAddToCart(close: () => void) {
  const dispatch = useDispatch();
  const { navigate } = useNavigation();
  const itemId = useContext(ItemIdContext);
  const regionId = useAppState(({ shop }) => shop.regionId);
  const isThere = useIsMounted();
  // A closed sheet is there until it has slid out.
  const isOpen = () => isThere() && !topModal.isHidden();
  const look = () => {
    close();
    return navigate('ItemCart');
  };
  const once = useSubmitOnce({ act: '加入', place: { name: '购物车', open: look } });
  return async (selection: Selection) => {
    try {
      return await once(() => addToCart(dispatch, selection, isOpen));
    } catch (failure) {
      if (failure instanceof RequestError && failure.isRefusal)
        void dispatch({ type: 'item/getItemInfo', payload: { itemId, regionId } });
      throw failure;
    }
  };
}
