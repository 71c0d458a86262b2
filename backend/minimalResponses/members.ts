/*
 * Maps account, profile, membership and points-exchange endpoints to transforms that cut each
 * response down to chosen fields. The small shapes at the top are built once when the module loads
 * and reused in the table below them. `index.ts` spreads the table into `MINIMAL_RESPONSES`, where
 * `toMinimalResponse` finds an entry by its exact method and route pattern. A key that a later
 * table repeats would replace the one here.
 */
import {
  arrayOf,
  emptyBody,
  numberAsText,
  pagedListOf,
  pickFields,
  type Transform,
  truthyValue,
} from './transforms';

/**
 * Both exchange order pages use this under the shorthand key `shipments`, so renaming the constant
 * would also rename the response field. The two pages differ in their `order` part: one picks
 * `orderFee`, the other `integral`.
 */
const shipments = arrayOf(pickFields('status shipmentSerialNo shipmentCorpCode shipmentCorpName'));

/**
 * Goods in the grade list, set under the key `item`. The step list picks its own, shorter item
 * without `listMainImage` and `highPrice`.
 */
const goods = pickFields('id name mainImage listMainImage highPrice');

/**
 * Shared by the `qiyu` and share tracking endpoints, again as a shorthand key, so a field added
 * for one also appears in the other.
 */
const shopSign = pickFields(
  `id name address logo username servicePhone cityId longitude latitude outerId authAt cn avatarUrl seller refererEmail
   refererCnName refererMobile`,
);

/** Endpoints for the user's account, profile and membership. */
export const members: Record<string, Transform> = {
  'GET /api/quorvel/user/:id': pickFields('id name username isRetailer extra'),
  'GET /api/user/my-profile': pickFields(
    'id username nickname realName mobile o2oMobile email avatar birthday gender',
  ),
  'GET /api/quorvel/user/current/qiyu': pickFields('shopType', {
    user: pickFields('name', { extra: pickFields('mobile source o2oShopId cn quit') }),
    shopSign,
  }),
  'PUT /api/quorvel/user/my-profile': emptyBody,
  'POST /api/quorvel/user/extra': emptyBody,
  'POST /api/feedback': truthyValue,
  'GET /api/quorvel/employee/dicount/info': pickFields('quantity employeeDiscountEnable'),
  'GET /api/quorvel/employee/dicount/switch': emptyBody,
  'GET /api/quorvel/shop/agreements': pickFields('agreementName contentText'),
  'GET /api/quorvel/shop/agreements/effect': arrayOf(pickFields('take_effect_date')),
  'POST /api/quorvel/share/track/v2': pickFields('shareId isCsd shareType showSignType', {
    shopInfo: pickFields('cn email', { extra: pickFields('refererCnName refererEmail') }),
    shopSign,
  }),

  'GET /api/quorvel/member': pickFields('grade score growthValue'),
  'GET /api/quorvel/member/reward/info': pickFields('minPrice'),
  'GET /api/quorvel/exchange/certificates/paging/user': pagedListOf(pickFields('orderFee status')),
  'GET /api/quorvel/exchange/items/grade/list': arrayOf(
    pickFields({ grade: pickFields('id minimum text'), paging: pagedListOf(pickFields({ item: goods })) }),
  ),
  'GET /api/quorvel/exchange/orders/paging/shipment': pagedListOf(
    pickFields({ order: pickFields('id itemId itemName image updatedAt orderFee skuAttributes'), shipments }),
  ),
  'GET /api/quorvel/exchange/orders/integral/paging/shipment': pagedListOf(
    pickFields({
      order: pickFields('id itemId itemName image updatedAt integral skuAttributesJson', {
        stockType: numberAsText,
      }),
      shipments,
    }),
  ),
  'GET /api/quorvel/exchange/integral/items/step_list': arrayOf(
    pickFields('groupName', {
      items: arrayOf(
        pickFields({
          item: pickFields('id name mainImage'),
          skuWithStocks: arrayOf(pickFields({ sku: pickFields('price extraPrice extra') })),
        }),
      ),
    }),
  ),
};
