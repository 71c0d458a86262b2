import { alert } from 'app/components/dialog/alertDialog';
import { Toast } from 'app/components/overlay/Toast';
import type { PaymentAppResult } from 'app/components/thirdPartyApps/payInApp';
import { onActive } from 'app/core/device/onActive';
import { isWeb } from 'app/core/edition';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { ScreenFocusContext } from 'app/core/navigation/ScreenFocusProvider';
import { useStore } from 'app/core/store/hooks';
import type { CashierParams, PayResult } from 'app/domain/payment';
import { areSameOrders } from 'app/domain/payment/orderIds';
import { arePaid } from 'app/models/pay/arePaid';
import { useContext, useEffect } from 'react';

/**
 * Starts a payment through a channel, such as "alipay-app". `code` identifies the payer, which only payments in
 * WeChat's browser need.
 */
export type StartPayment = (channel: string, code?: string) => unknown;

/** Returns a function that starts a payment. Shows the result when the buyer returns from the payment app. */
export function usePayment(params: CashierParams): StartPayment {
  const { orderIds, stage } = params;
  const { dispatch, getState } = useStore();
  const navigation = useNavigation();

  const pay: StartPayment = (channel, code) =>
    dispatch({
      type: 'pay/pay',
      payload: { param: { ...params, channel, code }, appCb: handleResult, props: { navigation } },
    });
  const handleResult = async ({ success, error, errorMessage }: PaymentAppResult) => {
    const { orderInfo, payResult: currentResult } = getState().pay;
    // Ignore the result if the buyer has paid in another way or opened the cashier for other orders in the meantime.
    if (currentResult === 'success' || !areSameOrders(orderInfo.orderIds, orderIds)) return;
    if (error === 'alipay.not.install') return void pay('alipay-wap');
    if (error === 'wechat.not.install')
      return void alert('', '您尚未安装微信，请重新选择支付方式 ', [{ text: '确定', type: 'primary' }]);
    if (errorMessage) Toast.info(errorMessage);
    const showResult = (payResult: PayResult) =>
      dispatch({ type: 'pay/togglePayResultModal', payload: { payResult, orderIds } });
    void showResult(success ? 'success' : 'fail');
    // If this payment failed, an earlier one for the same orders may have succeeded.
    if (!success && (await arePaid(orderIds, stage).catch(() => false))) void showResult('success');
  };

  // If the buyer switches back without using the payment app's own button, the app sends no result. Ask the server
  // instead.
  const { isCovered } = useContext(ScreenFocusContext);
  useEffect(() => {
    if (isWeb) return;
    return onActive(async () => {
      if (isCovered.current || getState().pay.payResult === 'success') return;
      if (await arePaid(orderIds, stage).catch(() => false))
        void dispatch({ type: 'pay/togglePayResultModal', payload: { payResult: 'success', orderIds } });
    });
  }, [orderIds, stage, isCovered, dispatch, getState]);
  return pay;
}
