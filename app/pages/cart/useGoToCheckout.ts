import { showLoginPopup } from 'app/components/account/showLoginPopup';
import { Toast } from 'app/components/overlay/Toast';
import { isTyping, keyboardDismiss } from 'app/core/device/keyboard';
import { useIsCovered, useNavigation } from 'app/core/navigation/NavigationContext';
import { reportFailure } from 'app/core/store/failures';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { getOrderParams } from 'app/domain/cart/cartLines';
import { useEffect, useState } from 'react';
import type { useCartSelection } from './useCartSelection';

const TOAST_SECONDS = 1;
export const showNothingSelected = () => Toast.info('请至少选择一个商品', TOAST_SECONDS);

/** Returns a function that opens the checkout with the selected lines, once all changes to the cart are saved. */
export function useGoToCheckout({ selected }: ReturnType<typeof useCartSelection>, isCartBusy: boolean) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const isCovered = useIsCovered();
  const { cartList, isStale } = useAppState(({ cart }) => cart);
  const loginInfo = useAppState(({ user }) => user.loginInfo);
  const o2oLimit = useAppState(({ system }) => system.o2oLimit);
  const [status, setStatus] = useState<'idle' | 'waiting' | 'opening'>('idle');

  const openCheckout = async () => {
    if (!(await dispatch({ type: 'user/checkLogin' })))
      return showLoginPopup({ navigation, routeName: 'Cart' });
    if (loginInfo.extra?.o2oShopId && o2oLimit) {
      return Toast.info('O2O线上店商家账号不可下单', TOAST_SECONDS);
    }
    const skuIdAndQuantity = getOrderParams(cartList, selected);
    if (skuIdAndQuantity.length === 0) return showNothingSelected();
    return navigation.navigate('PreOrder', { skuIdAndQuantity });
  };

  // Wait until pending changes are saved, so that the order matches what is on screen.
  useEffect(() => {
    if (status !== 'waiting' || (isCartBusy && !isCovered)) return;
    // Don't open the checkout for users who have left the cart, or if the cart failed to load.
    if (isCovered || isStale) return setStatus('idle');
    setStatus('opening');
    openCheckout()
      .catch(reportFailure)
      .finally(() => setStatus('idle'));
  });

  return {
    isCheckoutPending: status !== 'idle',
    async goToCheckout() {
      // If the user is still typing a quantity, only close the keyboard. This applies the quantity, so that they see
      // the new total before they check out.
      if (isTyping()) return keyboardDismiss();
      if (status !== 'idle') return;
      if (!isCartBusy && !isStale) return openCheckout();
      if (!isCartBusy) await dispatch({ type: 'cart/getUserCart' });
      setStatus('waiting');
    },
    cancelCheckout: () => setStatus('idle'),
  };
}
