import type { QiyuInfo, User } from 'app/domain/person';
import { createUserCard } from './createUserCard';

const shop = {
  outerId: 'QD57',
  name: '海峰家电',
  refererEmail: 'zhou@yaocen.example',
  refererCnName: '周明远',
};

const getRows = (qiyuInfo?: QiyuInfo) => {
  const account: User = { id: 1001, extra: { avatarUrl: '//a.cn/me.png' }, qiyuInfo };
  const { userId, avatar, data } = createUserCard(account);
  expect({ userId, avatar }).toEqual({ userId: '1001', avatar: 'https://a.cn/me.png' });
  return (JSON.parse(data) as { key: string; value: string }[]).map(({ key, value }) => `${key}=${value}`);
};

test('the card of an account without further data has only the common rows', () => {
  expect(getRows()).toEqual([
    'real_name=',
    'avatar=https://a.cn/me.png',
    'mobile_phone=',
    'email=--',
    'terminal=android',
  ]);
});

test.each<[string, QiyuInfo, string[]]>([
  [
    'a shop owner shows the shop',
    { user: { extra: { o2oShopId: '57' } }, shopSign: shop },
    ['outerId=QD57', 'o2o_shop_name=海峰家电'],
  ],
  [
    "a shop's customer shows the related shop",
    { user: { extra: {} }, shopSign: shop },
    ['rel_outerId=QD57', 'rel_o2o_shop_name=海峰家电'],
  ],
  ['a seller of the official shop shows no shop', { user: { extra: { o2oShopId: 1 } }, shopSign: shop }, []],
  [
    'a former employee shows their name and email',
    { user: { extra: { source: 'LDAP', cn: '周明远', quit: 'true' } }, shopSign: { ...shop, outerId: '' } },
    ['username=周明远(离职)', 'ldapEmail=zhou@yaocen.example'],
  ],
  [
    "an employee's customer shows the related employee",
    { shopSign: shop, shopType: 1 },
    ['rel_ldap_cn=周明远', 'rel_ldap_email=zhou@yaocen.example'],
  ],
])('the card of %s', (_, qiyuInfo, rows) => {
  expect(getRows(qiyuInfo).slice(5, 7)).toEqual(rows);
});
