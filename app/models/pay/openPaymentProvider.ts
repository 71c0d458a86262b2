import { Toast } from 'app/components/overlay/Toast';
import { CpcnPay } from 'app/components/thirdPartyApps/CpcnPay';
import type { PaymentAppResult } from 'app/components/thirdPartyApps/payInApp';
import { payInWechat } from 'app/components/thirdPartyApps/payInWechat';
import { Social } from 'app/components/thirdPartyApps/Social';
import type { Navigation } from 'app/core/navigation/navigation';
import { put } from 'app/core/store/effects';
import type { SagaGenerator } from 'app/core/store/model';
import type { PayAnswer, PayResult, RedirectInfo } from 'app/domain/payment';

/** What the screen gives along that begins a payment. */
export interface PaymentCallbacks {
  /** Hears how the payment app comes back, if it does. */
  appCb: (response: PaymentAppResult) => void;
  props: { navigation: Navigation };
}

const toSignedOrder = (redirectInfo: RedirectInfo | undefined) =>
  typeof redirectInfo === 'string' ? { sign: redirectInfo } : redirectInfo;

const showGatewayDialog = (yiqifuModalTitle: string) =>
  put({ type: 'pay/toggleCpcnResultModal', payload: { yiqifuModal: 'open', yiqifuModalTitle } });

/** Why the server takes no payment: in its own words, or else all that it says. */
export const showPaymentError = (response: PayAnswer) =>
  Toast.info(response.message || JSON.stringify(response), 2);

/**
 * Hands an accepted payment over to where it is made, without waiting for its end. Answers what is known at once: of a
 * channel that leads nowhere only the buyer can say what came of it.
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
