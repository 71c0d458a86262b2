import { PrimaryAlert } from 'app/components/dialog/PrimaryAlert';
import { Toast } from 'app/components/kit/Toast';
import { isKeyboardShown, keyboardDismiss } from 'app/core/device/keyboard';
import type { Id } from 'app/core/id';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch, useLoading } from 'app/core/store/hooks';
import { showLoginPopup } from 'app/pages/user/login/showLoginPopup';
import type { CartLine } from 'app/records/cart';
import { getOrderParams } from 'app/records/cart/cartLines';
import type { useCartSelection } from './useCartSelection';

const TOAST_SECONDS = 1;
const nothingSelected = () => Toast.info('请至少选择一个商品', TOAST_SECONDS);

/** What can be done with the cart and its lines. */
export function useCartActions(selection: ReturnType<typeof useCartSelection>) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const cartList = useAppState(({ cart }) => cart.cartList);
  const loginInfo = useAppState(({ user }) => user.loginInfo);
  const { o2oLimit, 'purchase.limit.quantity': purchaseLimit } = useAppState(({ system }) => system);
  const isLoading = useLoading('cart/getUserCart');
  const isChanging = useLoading('cart/addCart');

  const remove = (skuIds: string[]) =>
    dispatch({ type: 'cart/deleteCart', payload: { skuIds: skuIds.join(',') } });

  return {
    remove,

    refresh() {
      dispatch({ type: 'cart/getCartCoupon' });
      dispatch({ type: 'system/appConfig' });
      return dispatch({ type: 'cart/getUserCart' });
    },

    removeSelected: () =>
      PrimaryAlert('确定要删除吗?', async () => {
        if (selection.selected.size === 0) return nothingSelected();
        await remove([...selection.selected]);
        selection.endEditing();
      }),

    async settle() {
      // A quantity that is still being typed counts first, and the total shows it.
      if (isKeyboardShown()) return keyboardDismiss();
      if (!(await dispatch({ type: 'user/checkLogin' })))
        return showLoginPopup({ navigation, routeName: 'Cart' });
      if (loginInfo.extra?.o2oShopId && o2oLimit) {
        return Toast.info('O2O线上店商家账号不可下单', TOAST_SECONDS);
      }
      const skuIdAndQuantity = getOrderParams(cartList, selection.selected);
      if (skuIdAndQuantity.length === 0) return nothingSelected();
      return navigation.navigate('PreOrder', { skuIdAndQuantity });
    },

    /** Takes the change of the quantity, not the new one. One change at a time: the next builds on its answer. */
    async change({ sku, cartItem: { skuId } }: CartLine, quantity: number) {
      if (isLoading || isChanging || quantity === 0) return;
      const params = {
        skuId,
        quantity,
        stockQuantity: sku.stockQuantity,
        purchaseLimitQuantity: purchaseLimit.value,
      };
      const taken = await dispatch({ type: 'cart/addCart', payload: { params, keepRelations: true } });
      if (!taken) return;
      await dispatch({ type: 'cart/getUserCart' });
      selection.tick(String(skuId));
    },

    selectGift: (itemSkuId: Id, giftSkuId: Id) =>
      dispatch({ type: 'cart/onSelectGift', payload: { itemSkuId, giftSkuId } }),
    deleteRelation: (skuId: Id, valueAddSkuId: Id) =>
      dispatch({ type: 'cart/onDeleteRelation', payload: { skuId, valueAddSkuId } }),
  };
}
