import { digits, done, list, page, row, type Say, yes } from './say';

const shipments = list(row('status shipmentSerialNo shipmentCorpCode shipmentCorpName'));

const goods = row('id name mainImage listMainImage highPrice');

const shopSign = row(
  `id name address logo username servicePhone cityId longitude latitude outerId authAt cn avatarUrl seller refererEmail
   refererCnName refererMobile`,
);

/** Accounts and what members are offered. */
export const members: Record<string, Say> = {
  'GET /api/quorvel/user/:id': row('id name username isRetailer extra'),
  'GET /api/user/my-profile': row(
    'id username nickname realName mobile o2oMobile email avatar birthday gender',
  ),
  'GET /api/quorvel/user/current/qiyu': row('shopType', {
    user: row('name', { extra: row('mobile source o2oShopId cn quit') }),
    shopSign,
  }),
  'PUT /api/quorvel/user/my-profile': done,
  'POST /api/quorvel/user/extra': done,
  'POST /api/feedback': yes,
  'GET /api/quorvel/employee/dicount/info': row('quantity employeeDiscountEnable'),
  'GET /api/quorvel/employee/dicount/switch': done,
  'GET /api/quorvel/shop/agreements': row('agreementName contentText'),
  'GET /api/quorvel/shop/agreements/effect': list(row('take_effect_date')),
  'POST /api/quorvel/share/track/v2': row('shareId isCsd shareType showSignType', {
    shopInfo: row('cn email', { extra: row('refererCnName refererEmail') }),
    shopSign,
  }),

  'GET /api/quorvel/member': row('grade score growthValue'),
  'GET /api/quorvel/member/reward/info': row('minPrice'),
  'GET /api/quorvel/exchange/certificates/paging/user': page(row('orderFee status')),
  'GET /api/quorvel/exchange/items/grade/list': list(
    row({ grade: row('id minimum text'), paging: page(row({ item: goods })) }),
  ),
  'GET /api/quorvel/exchange/orders/paging/shipment': page(
    row({ order: row('id itemId itemName image updatedAt orderFee skuAttributes'), shipments }),
  ),
  'GET /api/quorvel/exchange/orders/integral/paging/shipment': page(
    row({
      order: row('id itemId itemName image updatedAt integral skuAttributesJson', { stockType: digits }),
      shipments,
    }),
  ),
  'GET /api/quorvel/exchange/integral/items/step_list': list(
    row('groupName', {
      items: list(
        row({
          item: row('id name mainImage'),
          skuWithStocks: list(row({ sku: row('price extraPrice extra') })),
        }),
      ),
    }),
  ),
};
