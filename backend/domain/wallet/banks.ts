/*
 * Builds the bank list from the payment card banks, the city banks and two rural banks, numbered
 * from 1.
 */
import { BANK_NAMES } from '../payments/paymentCards';

const CITY_BANKS = [
  ...['青岛', '齐鲁', '威海', '潍坊', '烟台', '日照', '临商', '齐商', '莱商', '枣庄', '济宁', '泰安'],
  ...['江苏', '南京', '苏州', '宁波', '杭州', '温州', '台州', '徽商', '天津', '河北', '大连', '盛京'],
  ...['哈尔滨', '吉林', '长沙', '汉口', '湖北', '郑州', '中原', '西安', '长安', '成都', '重庆', '贵阳'],
];
/**
 * IDs follow the position in `CITY_BANKS`: 36 names take 501 to 536. Inserting a name shifts the
 * IDs after it.
 */
const FIRST_CITY_BANK = 501;

/** Banks that sellers can select for their accounts. */
export const sellerBanks = [
  ...Object.entries(BANK_NAMES),
  ...CITY_BANKS.map((city, index) => [String(FIRST_CITY_BANK + index), `${city}银行`]),
  ['601', '青岛农村商业银行'],
  ['602', '北京农村商业银行'],
].map(([bankId, bankName], index) => ({ id: index + 1, bankId, bankName }));
