/*
 * Combines fixed shop data with the part that differs between backends. The shops themselves are
 * constants of this module, while the authorization date and selected logo of partner shops live
 * in `state.partnerShops`, by shop ID. Lookups by ID read the constants alone; `getShop` starts
 * from such a lookup and then adds the logo and the authorization status, which it calculates from
 * the state's clock.
 */
import { HttpError } from '../../httpError';
import { getBannerUrl, getBrandLogoUrl, getSignboardUrl, getStorefrontUrl } from '../../images/imageUrls';
import type { BackendState } from '../../state';
import { DAY } from '../seededRandom';

/** The data of a partner shop that its owner can change. */
export interface PartnerShop {
  /**
   * Start of the authorization, on the same clock as `state.now()`. The expiry isn't stored;
   * `getShop` adds `YEAR` to this value.
   */
  authorizedAt: number;
  /** The selected image of `SIGNBOARDS`, or undefined for the initial one. */
  logo?: string;
}

/** The signboard images that partner shops can select. */
export const SIGNBOARDS = [
  getSignboardUrl('#0b9a98', 'sideBySide', 'white'),
  getSignboardUrl('#2f80c9', 'drumWasher', 'white'),
  getSignboardUrl('#d9714a', 'wallConditioner', 'white'),
  getSignboardUrl('#c92f35', 'television', 'black'),
];

const YEAR = 365 * DAY;
const RENEWAL_DAYS = 30;

const createShop = (id: number, name: string, seller: string, username: string, address: string) => ({
  id,
  name,
  address,
  servicePhone: `0532-880000${id}`,
  outerId: `QD00${id}`,
  username,
  seller,
  logo: getStorefrontUrl(name),
  backImage: getBannerUrl('750x160', 'forest', 'sideBySide', 'white', '', ''),
  status: 1,
  cityId: 370200,
  longitude: 120.382_6,
  latitude: 36.067_1,
  extraJson: JSON.stringify({ wxTitle: name, wxSubTitle: '家门口的家电店', imgUrl: getStorefrontUrl(name) }),
});

/**
 * Properties after the spread replace the defaults of `createShop`, so they have to stay below it.
 * `extraJson` is already built by then and keeps the storefront image.
 */
const OWN_SHOPS = [
  {
    ...createShop(1, '曜岑官方商城', '曜岑', '4006999999', '山东省青岛市崂山区曜岑路 1 号'),
    logo: getBrandLogoUrl('曜岑'),
    servicePhone: '4006999999',
  },
  {
    ...createShop(2, '小曜生活旗舰店', '小曜', '4006888888', '山东省青岛市黄岛区漓江西路 500 号'),
    servicePhone: '4006888888',
  },
];

/** The usernames are those of the owners' accounts. */
const PARTNER_SHOPS = [
  {
    ...createShop(57, '海峰家电生活馆', '王海峰', '13800000005', '山东省青岛市市南区香港中路 88 号'),
    logo: SIGNBOARDS[0],
  },
  {
    ...createShop(58, '雅静电器', '孙雅静', '13800000006', '山东省青岛市崂山区松岭路 12 号'),
    logo: SIGNBOARDS[1],
  },
];

/**
 * The keys have to match the IDs in `PARTNER_SHOPS`. Shop 57 has 365 - 345 = 20 days left, which
 * is within the renewal period of 30 days; shop 58 has 360 days left.
 */
export const createPartnerShops = (now: number): Record<number, PartnerShop> => ({
  57: { authorizedAt: now - 345 * DAY },
  58: { authorizedAt: now - 5 * DAY },
});

/** Returns the shop with its current authorization status. */
export function getShop(state: BackendState, id: number) {
  const shop = findShop(id);
  const partner = state.partnerShops[id];
  // Shops without an entry, such as the own shops, count as authorized without an expiry.
  if (!partner) return { ...shop, authStatus: true, authShow: false };
  // Zero or negative once the year is over. `authStatus` is then false, while `authShow` stays
  // true because it has no lower limit.
  const left = partner.authorizedAt + YEAR - state.now();
  return {
    ...shop,
    logo: partner.logo ?? shop.logo,
    authAt: partner.authorizedAt,
    authStatus: left > 0,
    authShow: left < RENEWAL_DAYS * DAY,
  };
}

const lookUpShop = (id: number) => [...OWN_SHOPS, ...PARTNER_SHOPS].find((one) => one.id === id);
export const isShop = (id: number) => lookUpShop(id) !== undefined;

export function findShop(id: number) {
  const shop = lookUpShop(id);
  if (!shop) throw new HttpError(404, '店铺不存在');
  return shop;
}

export const isPartnerShop = (id: number) => PARTNER_SHOPS.some((one) => one.id === id);
