import { Toast } from 'app/components/overlay/Toast';
import { CpcnPay } from 'app/components/thirdPartyApps/CpcnPay';
import type { PaymentAppResult } from 'app/components/thirdPartyApps/payInApp';
import { payInWechat } from 'app/components/thirdPartyApps/payInWechat';
import { Social } from 'app/components/thirdPartyApps/Social';
import type { Navigation } from 'app/core/navigation/navigation';
import { put } from 'app/core/store/effects';
import type { SagaGenerator } from 'app/core/store/model';
import type { PayAnswer, PayResult, RedirectInfo } from 'app/domain/payment';

/** Callbacks of the screen that starts a payment. */
export interface PaymentCallbacks {
  /** Called with the result when the payment app closes. Some apps never return one. */
  appCb: (response: PaymentAppResult) => void;
  props: { navigation: Navigation };
}

const toSignedOrder = (redirectInfo: RedirectInfo | undefined) =>
  typeof redirectInfo === 'string' ? { sign: redirectInfo } : redirectInfo;

const showGatewayDialog = (yiqifuModalTitle: string) =>
  put({ type: 'pay/toggleCpcnResultModal', payload: { yiqifuModal: 'open', yiqifuModalTitle } });

/**
 * Shows why the server rejected a payment. Without a message, shows the whole response, so that users can report it.
 */
export const showPaymentError = (response: PayAnswer) =>
  Toast.info(response.message || JSON.stringify(response), 2);

/**
 * Opens the payment app or page for an accepted payment, without waiting for the buyer to pay. Returns an empty string
 * if the result follows later. For unknown channels returns "no-state", so that the cashier asks the buyer for the
 * result.
 */
export function* openPaymentProvider(
  channel: string,
  response: PayAnswer,
  { appCb, props }: PaymentCallbacks,
): SagaGenerator<PayResult> {
  const { redirectInfo, redirectUrl = '' } = response.result ?? {};
  const order = toSignedOrder(redirectInfo);
  switch (channel) {
    case 'alipay-app':
      void Social.pay({ ...order, channel: '1' }).then(appCb);
      return '';
    case 'wechatpay-app':
      void Social.pay({ ...order, channel: '2' }).then(appCb);
      return '';
    case 'unionpay-app':
      void Social.pay({ ...order, channel: '3' }).then(appCb);
      return '';
    case 'wechatpay-jsapi':
      void payInWechat(order ?? {}).then(appCb);
      return '';
    case 'alipay-wap':
      void props.navigation.navigate('AliPayWap', { source: redirectUrl });
      return '';
    case 'cpcn-ali-web':
    case 'cpcn-wx-web':
      yield* put({ type: 'pay/querySuccess', payload: { qrModalData: response } });
      return '';
    case 'cpcn-yiqifu-wx-app':
      if (!order || !('qrauthCode' in order)) showPaymentError(response);
      else {
        yield* showGatewayDialog('微信支付');
        void CpcnPay.pay({ ...order, channel: '2' }).then(appCb);
      }
      return '';
    case 'cpcn-yiqifu-ali-app':
      yield* showGatewayDialog('支付宝支付');
      void CpcnPay.pay({ ...order, channel: '1' }).then(appCb);
      return '';
    default:
      return channel === 'mockpay' ? 'success' : 'no-state';
  }
}
