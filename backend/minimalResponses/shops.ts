import { digits, list, row, type Say, yes } from './say';

/** Stores and partner shops. */
export const shops: Record<string, Say> = {
  'GET /api/quorvel/address/cis/getNearShop': list(
    row(
      `outerId specialShopCode shopName name provinceName cityName countryName townName shopAddress address doorPhoto
       customerBossTel username maktlList`,
      { distance: digits, latitude: digits, longitude: digits, authAt: digits },
    ),
  ),
  'GET /api/quorvel/o2o/shops/:id': row(
    `id name logo backImage address servicePhone outerId status extraJson seller username authAt authStatus authShow`,
  ),
  'GET /api/quorvel/o2o/shops/getDefault': row('logo logoURLs'),
  'PUT /api/quorvel/o2o/shops': yes,
  'PUT /api/quorvel/o2o/shops/renewal': yes,
  'PUT /api/quorvel/o2o/shop/agreements/confirm': yes,
  'GET /api/quorvel/o2o/shop/agreements/current': row(
    'id agreementName effectiveAt abstractText contentText',
  ),
};
