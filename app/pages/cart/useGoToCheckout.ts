import { showLoginPopup } from 'app/components/account/showLoginPopup';
import { Toast } from 'app/components/kit/Toast';
import { isTyping, keyboardDismiss } from 'app/core/device/keyboard';
import { useIsCovered, useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { getOrderParams } from 'app/records/cart/cartLines';
import { useEffect, useRef, useState } from 'react';
import type { useCartSelection } from './useCartSelection';

const TOAST_SECONDS = 1;
export const nothingSelected = () => Toast.info('请至少选择一个商品', TOAST_SECONDS);

/** Leads from the cart to its order, once the cart is as it was asked to be: what is seen is what is ordered. */
export function useGoToCheckout({ selected }: ReturnType<typeof useCartSelection>, isCartBusy: boolean) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const isCovered = useIsCovered();
  const { cartList, isOld } = useAppState(({ cart }) => cart);
  const loginInfo = useAppState(({ user }) => user.loginInfo);
  const o2oLimit = useAppState(({ system }) => system.o2oLimit);
  const [isWaiting, setWaiting] = useState(false);
  const answer = useRef<(isReady: boolean) => void>(undefined);
  const end = (isReady: boolean) => {
    setWaiting(false);
    answer.current?.(isReady);
  };

  const order = async () => {
    if (!(await dispatch({ type: 'user/checkLogin' })))
      return showLoginPopup({ navigation, routeName: 'Cart' });
    if (loginInfo.extra?.o2oShopId && o2oLimit) {
      return Toast.info('O2O线上店商家账号不可下单', TOAST_SECONDS);
    }
    const skuIdAndQuantity = getOrderParams(cartList, selected);
    if (skuIdAndQuantity.length === 0) return nothingSelected();
    return navigation.navigate('PreOrder', { skuIdAndQuantity });
  };
  const newestOrder = useRef(order);

  useEffect(() => {
    newestOrder.current = order;
    // Who has gone elsewhere meanwhile, or was told that the cart didn't come, asks again.
    if (isWaiting && (!isCartBusy || isCovered)) end(!isCovered && !isOld);
  });

  return {
    async settle() {
      // A quantity that is still being typed counts first, and the total shows it.
      if (isTyping()) return keyboardDismiss();
      if (isOld && !isCartBusy) await dispatch({ type: 'cart/getUserCart' });
      const isReady = await new Promise<boolean>((resolve) => {
        answer.current = resolve;
        setWaiting(true);
      });
      if (isReady) return newestOrder.current();
    },
    giveUp: () => end(false),
  };
}
