import { PrimaryAlert } from 'app/components/dialog/PrimaryAlert';
import { type Id, sameId } from 'app/core/id';
import { useOnRefocus } from 'app/core/navigation/useOnRefocus';
import { useAppState, useDispatch, useLoading, useStore } from 'app/core/store/hooks';
import type { CartLine } from 'app/domain/cart';
import { useEffect, useRef, useState } from 'react';
import type { useCartSelection } from './useCartSelection';
import { showNothingSelected, useGoToCheckout } from './useGoToCheckout';

/** Returns the functions that load and change the cart. */
export function useCartActions(selection: ReturnType<typeof useCartSelection>) {
  const dispatch = useDispatch();
  const store = useStore();
  const purchaseLimit = useAppState(({ system }) => system['purchase.limit.quantity'].value);
  const isLoading = useLoading('cart/getUserCart', 'cart/deleteCart', 'cart/onDeleteRelation');
  const [isChanging, setChanging] = useState(false);
  const { cancelCheckout, ...checkout } = useGoToCheckout(selection, isLoading || isChanging);

  const load = () => dispatch({ type: 'cart/getUserCart' });
  const refresh = () => {
    dispatch({ type: 'cart/getCartCoupon' });
    dispatch({ type: 'system/appConfig' });
    return load();
  };
  // Reload if an item was added on a screen above the cart.
  useOnRefocus(() => !isLoading && store.getState().cart.isStale && load());
  const isLogin = useAppState(({ user }) => user.isLogin);
  const wasLogin = useRef(isLogin);
  useEffect(() => {
    // If the user has logged in on a screen above or in another browser tab, the cart still shows the guest's lines.
    if (isLogin && !wasLogin.current && !store.getState().loading.effects['cart/getUserCart']) refresh();
    wasLogin.current = isLogin;
  });
  const remove = (skuIds: string[]) =>
    dispatch({ type: 'cart/deleteCart', payload: { skuIds: skuIds.join(',') } });

  /** Resolves to whether the line has the new quantity now. */
  const setQuantity = async (skuId: Id, quantity: number) => {
    if (store.getState().cart.isStale) await load();
    const line = store.getState().cart.validItemsGroup.find(({ cartItem }) => sameId(cartItem.skuId, skuId));
    if (!line) return false;
    if (line.cartItem.quantity === quantity) return true;
    const params = {
      skuId,
      /** The server expects the difference from the previous quantity. */
      quantity: quantity - line.cartItem.quantity,
      stockQuantity: line.sku.stockQuantity,
      purchaseLimitQuantity: purchaseLimit,
    };
    const isAccepted = await dispatch({ type: 'cart/addCart', payload: { params, keepRelations: true } });
    if (!isAccepted) return false;
    selection.select(String(skuId));
    await load();
    return true;
  };

  return {
    refresh,
    remove,
    ...checkout,

    removeSelected: () =>
      PrimaryAlert('确定要删除吗?', async () => {
        if (selection.selected.size === 0) return showNothingSelected();
        await remove([...selection.selected]);
        selection.endEditing();
      }),

    /**
     * Changes the quantity of a line. Ignored while another change is being saved, because the server expects
     * differences, which depend on the previous change.
     */
    async change({ cartItem: { skuId } }: CartLine, quantity: number) {
      if (isLoading || isChanging) return;
      setChanging(true);
      // The error was already reported. Don't reject, because the quantity field can't handle that when it loses the
      // focus.
      const isDone = await setQuantity(skuId, quantity).catch(() => false);
      setChanging(false);
      if (!isDone) cancelCheckout();
    },

    selectGift: (itemSkuId: Id, giftSkuId: Id) =>
      dispatch({ type: 'cart/onSelectGift', payload: { itemSkuId, giftSkuId } }),
    deleteRelation: (skuId: Id, valueAddSkuId: Id) =>
      dispatch({ type: 'cart/onDeleteRelation', payload: { skuId, valueAddSkuId } }),
  };
}
