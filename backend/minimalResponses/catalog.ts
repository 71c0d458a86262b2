/*
 * Maps shopping endpoints, from search and item pages through cart, fees and payment to invoices
 * and receiver addresses, to the transforms that build their reduced responses. A key is the HTTP
 * method, a space and the path with placeholders such as `:id`. Small transforms are nested in
 * larger ones: `service` goes into `cartLine`, and that into `cart`. These constants are read
 * while the module loads, so one must stand above those that embed it. Browsing history differs
 * from the rest: its objects have dates as keys, so they are rebuilt entry by entry.
 */
import { promotion, sku } from './promotions';
import {
  arrayOf,
  emptyBody,
  numberAsText,
  pagedListOf,
  pickFields,
  recordAsJson,
  type Transform,
  truthyValue,
} from './transforms';

/**
 * Shared by the item page, recommendations, free-mix offers, gift items and browsing history. The
 * order preview names three item fields of its own instead, so a field added here does not show up
 * there.
 */
const item = pickFields(
  `id name type status channel shopId shopName mainImage listMainImage lowPrice highPrice price stockQuantity
   saleQuantity specification advertise`,
  { extra: pickFields('videoId defaultSkuId tagInfo originalPriceName') },
);
/**
 * The form of an item in paged results. Search and the shops' item paging share it, so both gain
 * or lose a field together.
 */
const card = pickFields(
  'id name mainImage lowPrice highPrice price saleQuantity saleStatus promotionTypes promotionTags warmTag',
  { tag: pickFields('name bgColor fontColor') },
);
/**
 * The outer list has an entry per `attrKey`, the inner one its values: a colour that comes in red
 * and blue is one entry with two `skuAttributes`.
 */
const attributeGroups = arrayOf(
  pickFields('attrKey', { skuAttributes: arrayOf(pickFields('attrVal showImage image')) }),
);
/**
 * Both the item view and the detail info return this as `groupedOtherAttributes`, so a change here
 * reaches both.
 */
const otherAttributes = arrayOf(
  pickFields('group groupName', { otherAttributes: arrayOf(pickFields('attrKey attrVal image')) }),
);

/** Search terms may be strings, or objects with a `name`. */
const words = arrayOf((word) => (typeof word === 'string' ? { name: word } : word));

/**
 * A comment, its replies and the best comment all take this form, which lets a client read them
 * with the same code.
 */
const review = pickFields(
  `id parentId belongUserType createdAt userName userAvatar describe express service context shopName`,
  {
    images: arrayOf(pickFields('url')),
    skuAttrs: arrayOf(pickFields('attrVal')),
    extra: pickFields('anonymous days'),
  },
);

/**
 * A plain record of transforms, not a transform itself. `offer` hands it to `pickFields` twice,
 * each time beside `maxDiscount`.
 */
const combination = {
  item,
  skus: arrayOf((variant) => {
    // The variant arrives flat, but the response nests it: `{ id: 5, freeMixInfo: m }` becomes `{
    // sku: sku(variant), freeMixInfo: m }`, with `m` passed on unreduced. The cast checks nothing
    // at run time, so a null variant would throw here.
    const { freeMixInfo } = variant as { freeMixInfo: unknown };
    return { sku: sku(variant), freeMixInfo };
  }),
  groupedSkuAttrs: attributeGroups,
};

/**
 * `mainItemWithSkus` is one object and `mixedItemsWithSkus` a list of the same form. The lookup by
 * item and the one by promotion both answer with it.
 */
const offer = pickFields({
  promotion,
  mainItemWithSkus: pickFields('maxDiscount', combination),
  mixedItemsWithSkus: arrayOf(pickFields('maxDiscount', combination)),
});

/**
 * Cart lines and the order preview both embed this, in each case as a list named
 * `valueAddRelations`.
 */
const service = pickFields(
  `valueAddSkuId valueAddQuantity valueAddSkuName valueAddSkuPrice valueAddMainImage valueAddTopCategoryName skuCode`,
);
/**
 * Promotions appear at two levels, for the SKU and for the shop, both in the imported `promotion`
 * form. The quantity sits in the nested `cartItem`.
 */
const cartLine = pickFields('itemName itemImage giftPromotion', {
  cartItem: pickFields('skuId quantity snapshotPrice'),
  sku,
  skuPromotions: arrayOf(promotion),
  shopPromotions: arrayOf(promotion),
  valueAddRelations: arrayOf(service),
});
/**
 * Lines can occur in two places of a group: directly in `cartItems`, or inside `promotionGroups`
 * next to their promotion. Both use `cartLine`, and the user's cart and the offline cart share the
 * whole form.
 */
const cart = arrayOf(
  pickFields({
    cartItems: arrayOf(cartLine),
    promotionGroups: arrayOf(pickFields({ promotion, cartItems: arrayOf(cartLine) })),
  }),
);

/**
 * The fee calls for a SKU, a shop and the global promotion answer alike, so a caller can read the
 * three in the same way.
 */
const price = pickFields('fee originFee');
/**
 * Redirect data lies one level down, in `result`, for both payment endpoints that use this.
 */
const paid = pickFields('success itemType paymentId', {
  result: pickFields('channel redirectInfo redirectUrl'),
});
/**
 * `type` is missing from the names in `detail` because it has a transform of its own,
 * `numberAsText`.
 */
const invoiceTitle = pickFields('id title isDefault updatedAt', {
  detail: pickFields(
    `titleType companyName taxRegisterNo registerAddress registerPhone registerBank bankAccount taxCertificate
     receiveUserName mobile phone province provinceId city cityId region regionId street streetId detailAddress`,
    { type: numberAsText },
  ),
});
/**
 * Used here for the receiver list and again as `receiverInfo` in the order preview. Each place
 * from province to street is a pair of name and id, such as `city` and `cityId`; keep both halves
 * when changing the list.
 */
export const address = pickFields(
  `id receiveUserName mobile phone province provinceId city cityId region regionId street streetId detail postcode
   isDefault updatedAt`,
);

/** Endpoints for searches, items, the cart and the checkout. */
export const catalog: Record<string, Transform> = {
  'GET /api/search': pickFields('brands backCategories', {
    entities: pagedListOf(card),
    attributes: arrayOf(pickFields('group', { nameAndCounts: arrayOf(pickFields('name key')) })),
  }),
  'GET /api/quorvel/hot-search': words,
  'GET /api/search/history/item': words,
  'DELETE /api/search/history/item/all': truthyValue,
  'GET /api/quorvel/search/item/suggest': arrayOf(pickFields('suggest jumpType jumpId')),
  'GET /api/quorvel/o2o/shops/item/paging': pagedListOf(card),

  'GET /api/quorvel/item/:id/for-view': pickFields('warning', {
    item,
    skus: arrayOf(sku),
    groupedSkuAttrs: attributeGroups,
    imageInfos: arrayOf(pickFields('url')),
    groupedOtherAttributes: otherAttributes,
  }),
  'GET /api/quorvel/item/:id/detail-info': pickFields({
    itemDetail: pickFields('itemId wapDetail detail advertorial service', {
      wapImages: arrayOf(pickFields('name url isDefault')),
      images: arrayOf(pickFields('url')),
    }),
    groupedOtherAttributes: otherAttributes,
  }),
  'GET /api/quorvel/item/:id/delivery-fee': pickFields('desc'),
  'GET /api/recommendations': arrayOf(item),
  'GET /api/quorvel/vas/strategies/sku/:id': arrayOf(arrayOf(pickFields('id name price'))),
  'GET /api/quorvel/freemix-promotion/item/:id': offer,
  'GET /api/quorvel/freemix-promotion/promotion': offer,
  'GET /api/quorvel/gift-promotion/gift-items': pickFields({
    promotion: pickFields('id'),
    giftItemsWithSkuWithGiftInfo: arrayOf(
      pickFields({ item, skus: arrayOf(pickFields({ sku, giftInfo: pickFields('receiveLimit') })) }),
    ),
  }),
  'GET /api/comment/item/:id': pagedListOf(pickFields({ comment: review, replies: arrayOf(review) })),
  'GET /api/comment/summary/detail/:id': pickFields('count displayCount pursueCount describe'),
  'GET /api/quorvel/comment/best': pickFields({ comment: review }),
  'GET /api/tags/limit': arrayOf(pickFields('id name count positive')),
  'GET /api/quorvel/browsing/item': arrayOf((day) =>
    Object.fromEntries(
      Object.entries(day as object).map(([date, views]) => [
        date,
        arrayOf(
          pickFields('date', {
            viewedItem: pickFields({
              item,
              skus: recordAsJson(arrayOf(sku)),
              groupedSkuAttrs: attributeGroups,
            }),
          }),
        )(views),
      ]),
    ),
  ),
  'DELETE /api/quorvel/browsing/item': emptyBody,
  'POST /api/quorvel/subscribe/arrival': emptyBody,
  'POST /api/quorvel/subscribe/reduce': emptyBody,

  'GET /api/quorvel/user/cart': cart,
  'POST /api/quorvel/offline/cart': cart,
  'POST /api/quorvel/carts': emptyBody,
  'POST /api/quorvel/offline/cart/change': truthyValue,
  'POST /api/carts/batchDelete': emptyBody,
  'PUT /api/quorvel/value-add-remove': emptyBody,

  'GET /api/quorvel/order/preview': pickFields(
    `fee originFee feeWithoutPromotions discount totalDiscount promotionId defaultSuperGlobalCouponId sign payType
     pickUpTime totalNumber`,
    {
      receiverInfo: address,
      promotions: arrayOf(promotion),
      superGlobalCoupons: arrayOf(promotion),
      richSkusByShops: arrayOf(
        pickFields('promotionId shipmentPromotionId depositFee sign', {
          shop: pickFields('id name'),
          shopPromotions: arrayOf(promotion),
          richSkus: arrayOf(
            pickFields('quantity fee originFee discount depositFee promotionId giftPromotionId', {
              sku,
              item: pickFields('id mainImage source'),
              skuPromotions: arrayOf(promotion),
              valueAddRelations: arrayOf(service),
            }),
          ),
        }),
      ),
    },
  ),
  'GET /api/quorvel/install/checkInstallAddress': arrayOf(pickFields('itemId isInstall isDefaultInstall')),
  'POST /api/quorvel/point/buyer/order': pickFields('score maxScore scoreWorth itemsMaxScore'),
  'GET /api/promotion/sku/fee': price,
  'POST /api/promotion/shop/fee': price,
  'POST /api/quorvel/promotion/global/fee': price,
  'POST /api/promotion/shop': arrayOf(promotion),
  'POST /api/quorvel/promotion/global': arrayOf(promotion),
  'PUT /api/quorvel/order/presale/final': emptyBody,
  'POST /api/quorvel/order/pay': paid,
  'POST /api/quorvel/order/yiqifu': paid,
  'GET /api/order/pay_status/:orderIds/:paymentId': pickFields('status'),
  'GET /api/quorvel/order/pay/cpcn/binding': pickFields(
    'accountName accountNumber bankId outId phoneNumber bankName',
  ),
  'POST /api/quorvel/order/pay/cpcn/quick/1302': pickFields('success message'),
  'POST /api/quorvel/order/pay/cpcn/quick/1303': pickFields('success'),
  'GET /api/quorvel/order/info': pickFields('fee depositFee createTime payExpireSeconds tradeExpire', {
    orderReceiverInfos: arrayOf(pickFields('receiverInfoJson')),
  }),

  'GET /api/buyer/invoice/list': arrayOf(invoiceTitle),
  'DELETE /api/buyer/invoice/:id': truthyValue,
  'PUT /api/buyer/invoice/:id/setDefault': truthyValue,
  'GET /api/buyer/receiver-infos': arrayOf(address),
  'POST /api/buyer/receiver-infos': truthyValue,
  'PUT /api/buyer/receiver-infos/:id': truthyValue,
  'DELETE /api/buyer/receiver-infos/:id': emptyBody,
  'PUT /api/buyer/receiver-infos/:id/set-default': emptyBody,
};
