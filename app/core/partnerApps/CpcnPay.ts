import { askPartnerApp } from './askPartnerApp';
import { type PayAnswer, paymentAnswers } from './Social';

/** The payment gateway, which switches to Alipay ("1") or WeChat ("2") with the server's payment order. */
export const CpcnPay = {
  pay: ({ channel }: { channel: '1' | '2' } & Record<string, unknown>): Promise<PayAnswer> =>
    channel === '1'
      ? askPartnerApp('支付宝支付', paymentAnswers('alipay.not.install'))
      : askPartnerApp('微信支付', paymentAnswers('wechat.not.install')),
};
