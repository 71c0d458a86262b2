import { isWeb, isWechat } from 'app/core/edition';
import { settings } from 'app/core/settings';
import type { CashierParams } from 'app/domain/payment';
import type { ImageName } from 'app/images';

export interface Channel {
  /** The channel's code on the server. */
  code: string;
  name: string;
  logo: ImageName;
}

const appChannels: Channel[] = [
  { code: 'alipay-app', name: '支付宝', logo: 'pay/alipay' },
  { code: 'wechatpay-app', name: '微信', logo: 'pay/wechat' },
  { code: 'unionpay-app', name: '银联', logo: 'pay/unionpay' },
];

const browserChannels: Channel[] = [
  { code: 'alipay-wap', name: '支付宝', logo: 'pay/alipay' },
  { code: 'wechatpay-h5', name: '微信', logo: 'pay/wechat' },
  { code: 'unionpay-wap', name: '银联', logo: 'pay/unionpay' },
];

/**
 * Payment methods in WeChat's browser. Empty if WeChat authorization isn't configured, because the server needs it to
 * identify the payer.
 */
const wechatChannels: Channel[] = settings.wechatAuthorization
  ? [{ code: 'wechatpay-jsapi', name: '微信', logo: 'pay/wechat' }]
  : [];

const webChannels = isWechat ? wechatChannels : browserChannels;
const directChannels = isWeb ? webChannels : appChannels;

/** Payment gateway for orders from partner shops. It works only in the app. */
const gatewayChannels: Channel[] = [
  { code: 'cpcn-yiqifu-wx-app', name: '微信', logo: 'pay/wechat' },
  { code: 'cpcn-yiqifu-ali-app', name: '支付宝', logo: 'pay/alipay' },
];

/** Marks orders as paid without charging anyone. Operators enable it for tests. */
const mockChannel: Channel = { code: 'mockpay', name: '模拟支付', logo: 'pay/alipay' };

/**
 * Returns the payment methods for the orders. `mockSetting` is the operators' setting for mock payments, such as
 * "true".
 */
export function getPaymentChannels(orderType: CashierParams['orderType'], mockSetting?: string): Channel[] {
  if (Number(orderType) !== 1) return isWeb ? [] : gatewayChannels;
  return mockSetting && mockSetting !== 'false' ? [mockChannel, ...directChannels] : directChannels;
}
