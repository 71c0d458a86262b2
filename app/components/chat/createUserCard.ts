import type { ChatUserCard } from 'app/components/thirdPartyApps/QiyuManager';
import { platformName, settings } from 'app/core/settings';
import type { ShopSign, User, UserExtra } from 'app/domain/person';

interface CardRow {
  index?: number;
  key: string;
  label?: string;
  value: string;
}
type Row = [key: string, label: string, value: unknown];

const FIRST_ROLE_INDEX = 4;

const shopRows = (shop: ShopSign, prefix = '', labelPrefix = ''): Row[] => [
  [`${prefix}outerId`, `${labelPrefix}专卖店/CIS编码`, shop.outerId],
  [`${prefix}o2o_shop_name`, `${labelPrefix}店铺名称`, shop.name],
  [`${prefix}seller_name`, `${labelPrefix}店铺主人`, shop.seller],
  [`${prefix}service_mobile_phone`, `${labelPrefix}店铺联系方式`, shop.servicePhone],
  [`${prefix}address`, `${labelPrefix}店铺地址`, shop.address],
];

const employeeRows = ({ cn = '', quit }: UserExtra, shop: ShopSign): Row[] => [
  ['username', '员工姓名', `${cn}${quit === 'true' ? '(离职)' : ''}`],
  ['ldapEmail', '员工邮箱', shop.refererEmail],
];

const customerRows = (shop: ShopSign): Row[] => [
  ['rel_ldap_cn', '关联员工姓名', shop.refererCnName],
  ['rel_ldap_email', '关联员工邮箱', shop.refererEmail],
  ['rel_ldap_mobile', '关联员工手机', shop.refererMobile],
];

const isStaff = ({ source }: UserExtra = {}) => source?.includes('LDAP') ?? false;

/** Returns the rows about the user's role in the sales network. If several roles apply, the first one is used. */
function roleRows({ qiyuInfo }: User): Row[] {
  const { user, shopSign: shop, shopType } = qiyuInfo ?? {};
  const { extra } = user ?? {};
  if (!shop) return [];
  if (Number(extra?.o2oShopId) > 1) return shopRows(shop);
  if (extra && !extra.o2oShopId && shop.outerId) return shopRows(shop, 'rel_', '关联');
  if (isStaff(extra)) return employeeRows(extra ?? {}, shop);
  const isCustomer = Number(shopType) === 1 && shop.refererEmail?.includes(settings.staffMailDomain);
  return isCustomer ? customerRows(shop) : [];
}

const getAvatarUrl = ({ avatarUrl }: UserExtra = {}) =>
  !avatarUrl || /^https?:\/\//.test(avatarUrl) ? (avatarUrl ?? '') : `https:${avatarUrl}`;

/**
 * Creates the card that tells customer service who the user is: name, contact data, and the related shop or employee.
 */
export function createUserCard(account: User): ChatUserCard {
  const { user, shopSign } = account.qiyuInfo ?? {};
  const avatar = getAvatarUrl(account.extra);
  const email = (isStaff(user?.extra) && shopSign?.refererEmail) || '--';
  const commonRows: CardRow[] = [
    { key: 'real_name', value: user?.name ?? '' },
    { index: 0, key: 'avatar', label: '头像', value: avatar },
    { index: 1, key: 'mobile_phone', label: '手机', value: user?.extra?.mobile ?? '' },
    { index: 2, key: 'email', label: '邮箱', value: email },
    { index: 3, key: 'terminal', label: '登录终端', value: platformName },
  ];
  const roleCardRows = roleRows(account).map(([key, label, value], position) => ({
    index: FIRST_ROLE_INDEX + position,
    key,
    label,
    value: String(value ?? ''),
  }));
  return { userId: String(account.id), avatar, data: JSON.stringify([...commonRows, ...roleCardRows]) };
}
