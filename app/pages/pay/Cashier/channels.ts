import { isWeb, isWechat } from 'app/core/edition';
import { settings } from 'app/core/settings';
import type { ImageName } from 'app/images';
import type { CashierParams } from 'app/records/payment';

export interface Channel {
  /** What the server knows it by. */
  code: string;
  name: string;
  logo: ImageName;
}

const inApp: Channel[] = [
  { code: 'alipay-app', name: '支付宝', logo: 'pay/alipay' },
  { code: 'wechatpay-app', name: '微信', logo: 'pay/wechat' },
  { code: 'unionpay-app', name: '银联', logo: 'pay/unionpay' },
];

const inBrowser: Channel[] = [
  { code: 'alipay-wap', name: '支付宝', logo: 'pay/alipay' },
  { code: 'wechatpay-h5', name: '微信', logo: 'pay/wechat' },
  { code: 'unionpay-wap', name: '银联', logo: 'pay/unionpay' },
];

/** None where WeChat can't be asked who pays. */
const inWechat: Channel[] = settings.wechatAuthorization
  ? [{ code: 'wechatpay-jsapi', name: '微信', logo: 'pay/wechat' }]
  : [];

const inWeb = isWechat ? inWechat : inBrowser;
const direct = isWeb ? inWeb : inApp;

/** The gateway takes the money for the partner shops, from the app alone. */
const gateway: Channel[] = [
  { code: 'cpcn-yiqifu-wx-app', name: '微信', logo: 'pay/wechat' },
  { code: 'cpcn-yiqifu-ali-app', name: '支付宝', logo: 'pay/alipay' },
];

/** Pays without money, where the mall's operators allow it. */
const mock: Channel = { code: 'mockpay', name: '模拟支付', logo: 'pay/alipay' };

/** How orders can be paid; `mockSetting` is the operators' text. */
export function channelsFor(orderType: CashierParams['orderType'], mockSetting?: string): Channel[] {
  if (Number(orderType) !== 1) return isWeb ? [] : gateway;
  return mockSetting && mockSetting !== 'false' ? [mock, ...direct] : direct;
}
