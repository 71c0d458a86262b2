const platforms = { wechatpay: '微信', alipay: '支付宝', unionpay: '银联' };

/** Through whom somebody paid. */
export const getPaymentPlatform = (channel = '') =>
  Object.entries(platforms).find(([start]) => channel.startsWith(start))?.[1] ?? '其他';
