import { hasOpenLayer } from 'app/components/overlay/layers';
import { Toast } from 'app/components/overlay/Toast';
import { RequestError } from 'app/core/http/httpClient';
import type { Id } from 'app/core/id';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import { trackLatestRun } from 'app/core/store/responseOrder';

export const ORDER_LOCKED_TEXT = '您的订单已锁定，无法更改地址';
export const ORDER_SHIPPED_TEXT = '您的订单已出库，请联系在线客服修改';

/**
 * Returns a function that opens the form for the delivery address. If the address can't be changed any more, it shows
 * `lockedText` instead.
 */
export function useOpenReceiverForm(lockedText: string) {
  const dispatch = useDispatch();
  const { navigate } = useNavigation();
  return async (orderId: Id) => {
    const isLatest = trackLatestRun('receiver change');
    try {
      const isChangeable = await dispatch({ type: 'order/getReceiverInfo', orderId });
      // Do nothing if the user has pressed another order's button or opened a dialog in the meantime.
      if (!isLatest() || hasOpenLayer()) return;
      if (isChangeable) await navigate('UpdateReceiver', { orderId });
      else Toast.info(lockedText);
    } catch (error) {
      if (error instanceof RequestError && error.isRejection) Toast.info(ORDER_SHIPPED_TEXT);
    }
  };
}
