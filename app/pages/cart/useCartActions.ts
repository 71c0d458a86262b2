import { PrimaryAlert } from 'app/components/dialog/PrimaryAlert';
import { type Id, sameId } from 'app/core/id';
import { useOnRefocus } from 'app/core/navigation/useOnRefocus';
import { useAppState, useDispatch, useLoading, useStore } from 'app/core/store/hooks';
import type { CartLine } from 'app/records/cart';
import { useEffect, useRef, useState } from 'react';
import type { useCartSelection } from './useCartSelection';
import { nothingSelected, useGoToCheckout } from './useGoToCheckout';

/** What can be done with the cart and its lines. */
export function useCartActions(selection: ReturnType<typeof useCartSelection>) {
  const dispatch = useDispatch();
  const store = useStore();
  const purchaseLimit = useAppState(({ system }) => system['purchase.limit.quantity'].value);
  const isLoading = useLoading('cart/getUserCart', 'cart/deleteCart', 'cart/onDeleteRelation');
  const [isChanging, setChanging] = useState(false);
  const { settle, giveUp } = useGoToCheckout(selection, isLoading || isChanging);

  const load = () => dispatch({ type: 'cart/getUserCart' });
  const refresh = () => {
    dispatch({ type: 'cart/getCartCoupon' });
    dispatch({ type: 'system/appConfig' });
    return load();
  };
  // Something may have been added on a screen above.
  useOnRefocus(() => !isLoading && store.getState().cart.isOld && load());
  const isLogin = useAppState(({ user }) => user.isLogin);
  const wasLogin = useRef(isLogin);
  useEffect(() => {
    // Whoever has logged in on a screen above, or in another page of the browser, still sees the guest's cart.
    if (isLogin && !wasLogin.current && !store.getState().loading.effects['cart/getUserCart']) refresh();
    wasLogin.current = isLogin;
  });
  const remove = (skuIds: string[]) =>
    dispatch({ type: 'cart/deleteCart', payload: { skuIds: skuIds.join(',') } });

  /** Answers whether the line now has so many pieces. */
  const bring = async (skuId: Id, wanted: number) => {
    if (store.getState().cart.isOld) await load();
    const line = store.getState().cart.validItemsGroup.find(({ cartItem }) => sameId(cartItem.skuId, skuId));
    if (!line) return false;
    if (line.cartItem.quantity === wanted) return true;
    const params = {
      skuId,
      /** The server takes the difference. */
      quantity: wanted - line.cartItem.quantity,
      stockQuantity: line.sku.stockQuantity,
      purchaseLimitQuantity: purchaseLimit,
    };
    const isTaken = await dispatch({ type: 'cart/addCart', payload: { params, keepRelations: true } });
    if (!isTaken) return false;
    selection.tick(String(skuId));
    await load();
    return true;
  };

  return {
    refresh,
    remove,
    settle,

    removeSelected: () =>
      PrimaryAlert('确定要删除吗?', async () => {
        if (selection.selected.size === 0) return nothingSelected();
        await remove([...selection.selected]);
        selection.endEditing();
      }),

    /** Gives a line so many pieces. One change at a time: the next builds on its answer. */
    async change({ cartItem: { skuId } }: CartLine, wanted: number) {
      if (isLoading || isChanging) return;
      setChanging(true);
      // What failed has been told, and a field that is left waits for nothing.
      const isDone = await bring(skuId, wanted).catch(() => false);
      setChanging(false);
      if (!isDone) giveUp();
    },

    selectGift: (itemSkuId: Id, giftSkuId: Id) =>
      dispatch({ type: 'cart/onSelectGift', payload: { itemSkuId, giftSkuId } }),
    deleteRelation: (skuId: Id, valueAddSkuId: Id) =>
      dispatch({ type: 'cart/onDeleteRelation', payload: { skuId, valueAddSkuId } }),
  };
}
