import { type PaymentAppResult, type PaymentOrder, payInApp } from './payInApp';

/** The payment gateway. Opens Alipay ("1") or WeChat ("2") with the payment order from the server. */
export const CpcnPay = {
  pay: ({ channel, ...order }: { channel: '1' | '2' } & PaymentOrder): Promise<PaymentAppResult> =>
    channel === '1'
      ? payInApp('支付宝支付', order, 'alipay.not.install')
      : payInApp('微信支付', order, 'wechat.not.install'),
};
