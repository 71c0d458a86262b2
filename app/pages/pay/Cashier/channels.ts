import { isWeb, isWechat } from 'app/core/edition';
import { settings } from 'app/core/settings';
import type { CashierParams } from 'app/domain/payment';
import type { ImageName } from 'app/images';

export interface Channel {
  /** What the server knows it by. */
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

/** None where WeChat can't be asked who pays. */
const wechatChannels: Channel[] = settings.wechatAuthorization
  ? [{ code: 'wechatpay-jsapi', name: '微信', logo: 'pay/wechat' }]
  : [];

const webChannels = isWechat ? wechatChannels : browserChannels;
const directChannels = isWeb ? webChannels : appChannels;

/** The gateway takes the money for the partner shops, from the app alone. */
const gatewayChannels: Channel[] = [
  { code: 'cpcn-yiqifu-wx-app', name: '微信', logo: 'pay/wechat' },
  { code: 'cpcn-yiqifu-ali-app', name: '支付宝', logo: 'pay/alipay' },
];

/** Pays without money, where the mall's operators allow it. */
const mockChannel: Channel = { code: 'mockpay', name: '模拟支付', logo: 'pay/alipay' };

/** How orders can be paid; `mockSetting` is the operators' text. */
export function getPaymentChannels(orderType: CashierParams['orderType'], mockSetting?: string): Channel[] {
  if (Number(orderType) !== 1) return isWeb ? [] : gatewayChannels;
  return mockSetting && mockSetting !== 'false' ? [mockChannel, ...directChannels] : directChannels;
}
