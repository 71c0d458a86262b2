import { arrayOf, numberAsText, pickFields, type Transform, truthyValue } from './transforms';

/** Endpoints for stores and partner shops. */
export const shops: Record<string, Transform> = {
  'GET /api/quorvel/address/cis/getNearShop': arrayOf(
    pickFields(
      `outerId specialShopCode shopName name provinceName cityName countryName townName shopAddress address doorPhoto
       customerBossTel username maktlList`,
      { distance: numberAsText, latitude: numberAsText, longitude: numberAsText, authAt: numberAsText },
    ),
  ),
  'GET /api/quorvel/o2o/shops/:id': pickFields(
    `id name logo backImage address servicePhone outerId status extraJson seller username authAt authStatus authShow`,
  ),
  'GET /api/quorvel/o2o/shops/getDefault': pickFields('logo logoURLs'),
  'PUT /api/quorvel/o2o/shops': truthyValue,
  'PUT /api/quorvel/o2o/shops/renewal': truthyValue,
  'PUT /api/quorvel/o2o/shop/agreements/confirm': truthyValue,
  'GET /api/quorvel/o2o/shop/agreements/current': pickFields(
    'id agreementName effectiveAt abstractText contentText',
  ),
};
