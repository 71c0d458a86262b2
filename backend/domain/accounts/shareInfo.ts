import type { QiyuInfo } from 'app/domain/person';
import type { ShareInfo } from 'app/domain/share';
import type { BackendState } from '../../state';
import { getShop } from '../shops/shops';
import { isEmployee, type Person } from './people';

/**
 * Returns the data that customers see when they open a share link of this person: the partner shop, the employee's
 * name, or nothing for promoters.
 */
export function getShareInfo(state: BackendState, person: Person): ShareInfo {
  const { id, realName, email, extra } = person;
  const shopId = extra.o2oShopId ?? extra.o2oShopIdRelation;
  if (shopId) return { shareId: `S${id}`, shareType: 2, shopSign: getShop(state, Number(shopId)) };
  if (!isEmployee(person)) return person.isRetailer ? { shareId: `U${id}`, shareType: 1 } : {};
  const cn = extra.cn ?? realName;
  return {
    shareId: `U${id}`,
    shareType: 1,
    showSignType: Number(extra.showSignType),
    shopSign: { id, cn, name: `${cn}的店`, avatarUrl: extra.avatarUrl, servicePhone: person.mobile },
    shopInfo: { cn, email, extra: { refererCnName: cn, refererEmail: email } },
  };
}

/** The data about a user that the app passes to the customer service chat. */
export function toCustomerServiceInfo(state: BackendState, person: Person): QiyuInfo {
  const { shopSign, shopInfo } = getShareInfo(state, person);
  return {
    user: { name: person.nickname, extra: person.extra },
    shopType: shopInfo ? 1 : 0,
    ...(shopSign && {
      shopSign: { ...shopSign, refererEmail: shopInfo?.email, refererCnName: shopInfo?.cn },
    }),
  };
}
