import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { topModal } from 'app/components/sheet/topModal';
import { RequestError } from 'app/core/http/httpClient';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { useIsMounted } from 'app/core/useIsMounted';
import { useContext } from 'react';
import { addToCart, type SkuSelection } from '../../skuSelector/buyActions';
import { ItemIdContext } from '../ItemContext';

/**
 * Returns a function that adds the selection to the cart. If the server rejects it, reloads the item, because it may be
 * sold out.
 */
export function useAddToCart(close: () => void) {
  const dispatch = useDispatch();
  const { navigate } = useNavigation();
  const itemId = useContext(ItemIdContext);
  const regionId = useAppState(({ shop }) => shop.regionId);
  const isMounted = useIsMounted();
  // A closed sheet stays mounted until its animation has ended, so check for both.
  const isOpen = () => isMounted() && !topModal.isHidden();
  const openCart = () => {
    close();
    return navigate('ItemCart');
  };
  const submitOnce = useSubmitOnce({ actionName: '加入', resultScreen: { name: '购物车', open: openCart } });
  return async (selection: SkuSelection) => {
    try {
      return await submitOnce(() => addToCart(dispatch, selection, isOpen));
    } catch (error) {
      if (error instanceof RequestError && error.isRejection)
        void dispatch({ type: 'item/getItemInfo', payload: { itemId, regionId } });
      throw error;
    }
  };
}
