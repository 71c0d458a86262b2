const platforms = { wechatpay: '微信', alipay: '支付宝', unionpay: '银联' };

/** Display name of the payment provider. */
export const getPaymentPlatform = (channel = '') =>
  Object.entries(platforms).find(([prefix]) => channel.startsWith(prefix))?.[1] ?? '其他';
