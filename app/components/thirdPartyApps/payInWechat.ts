import { settings } from 'app/core/settings';
import { type PaymentAppResult, type PaymentOrder, payInApp } from './payInApp';

/** The API that WeChat's browser provides to web pages. */
interface WechatBridge {
  invoke: (name: string, order: PaymentOrder, callback: (result: { err_msg: string }) => void) => void;
}
declare global {
  interface Window {
    WeixinJSBridge?: WechatBridge;
  }
}

/** How long to wait for `WeixinJSBridge`, which WeChat adds some time after the page has loaded. */
const TIMEOUT_MS = 5000;

const waitForBridge = () =>
  new Promise<WechatBridge | undefined>((resolve) => {
    const resolveIfReady = () => window.WeixinJSBridge && resolve(window.WeixinJSBridge);
    document.addEventListener('WeixinJSBridgeReady', resolveIfReady, { once: true });
    resolveIfReady();
    setTimeout(resolve, TIMEOUT_MS);
  });

/** Pays in WeChat's browser, without leaving the page. */
export async function payInWechat(order: PaymentOrder): Promise<PaymentAppResult> {
  if (settings.isLocalBuild && !window.WeixinJSBridge) return payInApp('微信支付', order);
  const wechat = await waitForBridge();
  if (!wechat) return { success: false };
  return new Promise((resolve) =>
    wechat.invoke('getBrandWCPayRequest', order, ({ err_msg }) =>
      resolve({ success: err_msg === 'get_brand_wcpay_request:ok' }),
    ),
  );
}
