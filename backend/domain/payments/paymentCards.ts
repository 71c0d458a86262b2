import type { CardBinding } from 'app/domain/payment';

export type { CardBinding };

export const BANK_NAMES: Record<string, string> = {
  100: '中国邮政储蓄银行',
  102: '中国工商银行',
  103: '中国农业银行',
  104: '中国银行',
  105: '中国建设银行',
  301: '交通银行',
  302: '中信银行',
  303: '光大银行',
  304: '华夏银行',
  305: '民生银行',
  306: '广发银行',
  307: '平安银行',
  308: '招商银行',
  309: '兴业银行',
  310: '浦发银行',
  311: '恒丰银行',
  316: '浙商银行',
  317: '渤海银行',
  401: '上海银行',
  403: '北京银行',
};

/** Bank cards that were used for earlier payments. */
export const createPaymentCards = (): CardBinding[] => [
  {
    accountName: '林小满',
    accountNumber: '6222020000000001',
    bankId: '102',
    bankName: BANK_NAMES[102],
    outId: 'TX1001',
    phoneNumber: '13800000001',
  },
];
