/*
 * Ties the shopping calls, from search to payment, invoices and addresses, to functions that shape
 * what is answered. `row` takes field names, nested shapes or both; `list` and `page` wrap a shape
 * for several records, and `done` or `yes` stand where no fields are named. Larger shapes embed
 * smaller ones, as `cart` does with `cartLine`, and are built while the module loads, so an
 * embedded constant must come first. The exported record is keyed by method and path pattern, with
 * parts such as `:id` left in.
 */
import { promotion, sku } from './promotions';
import { digits, done, json, list, page, row, type Say, yes } from './say';

/**
 * Besides the item page, the recommendations, free-mix offers, gift items and browsing history
 * embed this, so a dropped field vanishes from five kinds of answers.
 */
const item = row(
  `id name type status channel shopId shopName mainImage listMainImage lowPrice highPrice price stockQuantity
   saleQuantity specification advertise`,
  { extra: row('videoId defaultSkuId tagInfo originalPriceName') },
);
/**
 * Search results and the shops' item paging wrap this in `page`. Unlike `item` it has the sale
 * status, promotion tags and a coloured `tag`.
 */
const card = row(
  'id name mainImage lowPrice highPrice price saleQuantity saleStatus promotionTypes promotionTags warmTag',
  { tag: row('name bgColor fontColor') },
);
/**
 * Groups values under their key: sizes S, M and L make one entry whose `skuAttributes` has three
 * rows.
 */
const attributeGroups = list(row('attrKey', { skuAttributes: list(row('attrVal showImage image')) }));
/**
 * Grouped by `group` rather than by attribute, so key and value stand together in each inner row.
 */
const otherAttributes = list(row('group groupName', { otherAttributes: list(row('attrKey attrVal image')) }));

/** A word is a text or a record that names it. */
const words = list((word) => (typeof word === 'string' ? { name: word } : word));

/**
 * Replies have the same shape as the comment they belong to, and `parentId` is kept in both.
 */
const review = row(
  `id parentId belongUserType createdAt userName userAvatar describe express service context shopName`,
  {
    images: list(row('url')),
    skuAttrs: list(row('attrVal')),
    extra: row('anonymous days'),
  },
);

/**
 * Left as a bare record so that `offer` can pass it to `row` together with `maxDiscount`, for the
 * main item and for the mixed ones.
 */
const combination = {
  item,
  skus: list((variant) => {
    // `freeMixInfo` lies among the variant's own fields but is answered beside `sku`, so it is
    // read here and put back one level up. Given `{ id: 8, freeMixInfo: f }`, the answer is `{
    // sku: sku(variant), freeMixInfo: f }`. Its content is not reduced.
    const { freeMixInfo } = variant as { freeMixInfo: unknown };
    return { sku: sku(variant), freeMixInfo };
  }),
  groupedSkuAttrs: attributeGroups,
};

/**
 * One main item, but a list of mixed ones: a client has to read the first as an object and the
 * second as an array.
 */
const offer = row({
  promotion,
  mainItemWithSkus: row('maxDiscount', combination),
  mixedItemsWithSkus: list(row('maxDiscount', combination)),
});

/**
 * The fields repeat the `valueAdd` prefix, except `skuCode`. Both the cart and the order preview
 * list these rows under `valueAddRelations`.
 */
const service = row(
  `valueAddSkuId valueAddQuantity valueAddSkuName valueAddSkuPrice valueAddMainImage valueAddTopCategoryName skuCode`,
);
/**
 * `cartItem` keeps the quantity and the snapshot price, apart from the `sku` record, so the two
 * can be compared or changed on their own.
 */
const cartLine = row('itemName itemImage giftPromotion', {
  cartItem: row('skuId quantity snapshotPrice'),
  sku,
  skuPromotions: list(promotion),
  shopPromotions: list(promotion),
  valueAddRelations: list(service),
});
/**
 * A group offers loose lines in `cartItems` and, in `promotionGroups`, lines gathered under one
 * promotion. Because both go through `cartLine`, a line looks the same wherever it stands.
 */
const cart = list(
  row({
    cartItems: list(cartLine),
    promotionGroups: list(row({ promotion, cartItems: list(cartLine) })),
  }),
);

/**
 * Three fee calls share this pair, one for a SKU, one for a shop and one for the global promotion.
 */
const price = row('fee originFee');
/**
 * `success` and `paymentId` are at the top, while the channel and the redirect are inside
 * `result`.
 */
const paid = row('success itemType paymentId', { result: row('channel redirectInfo redirectUrl') });
/**
 * The `detail` record holds the company and bank data as well as the receiver's address. Its
 * `type` goes through `digits`, which is why it is not among the plain names.
 */
const invoiceTitle = row('id title isDefault updatedAt', {
  detail: row(
    `titleType companyName taxRegisterNo registerAddress registerPhone registerBank bankAccount taxCertificate
     receiveUserName mobile phone province provinceId city cityId region regionId street streetId detailAddress`,
    { type: digits },
  ),
});
/**
 * Serves the receiver list and the `receiverInfo` of the order preview. The street address is
 * called `detail` here but `detailAddress` in an invoice title, so the two name lists can't be
 * swapped.
 */
export const address = row(
  `id receiveUserName mobile phone province provinceId city cityId region regionId street streetId detail postcode
   isDefault updatedAt`,
);

/** Goods, from the search to the payment. */
export const catalogue: Record<string, Say> = {
  'GET /api/search': row('brands backCategories', {
    entities: page(card),
    attributes: list(row('group', { nameAndCounts: list(row('name key')) })),
  }),
  'GET /api/quorvel/hot-search': words,
  'GET /api/search/history/item': words,
  'DELETE /api/search/history/item/all': yes,
  'GET /api/quorvel/search/item/suggest': list(row('suggest jumpType jumpId')),
  'GET /api/quorvel/o2o/shops/item/paging': page(card),

  'GET /api/quorvel/item/:id/for-view': row('warning', {
    item,
    skus: list(sku),
    groupedSkuAttrs: attributeGroups,
    imageInfos: list(row('url')),
    groupedOtherAttributes: otherAttributes,
  }),
  'GET /api/quorvel/item/:id/detail-info': row({
    itemDetail: row('itemId wapDetail detail advertorial service', {
      wapImages: list(row('name url isDefault')),
      images: list(row('url')),
    }),
    groupedOtherAttributes: otherAttributes,
  }),
  'GET /api/quorvel/item/:id/delivery-fee': row('desc'),
  'GET /api/recommendations': list(item),
  'GET /api/quorvel/vas/strategies/sku/:id': list(list(row('id name price'))),
  'GET /api/quorvel/freemix-promotion/item/:id': offer,
  'GET /api/quorvel/freemix-promotion/promotion': offer,
  'GET /api/quorvel/gift-promotion/gift-items': row({
    promotion: row('id'),
    giftItemsWithSkuWithGiftInfo: list(
      row({ item, skus: list(row({ sku, giftInfo: row('receiveLimit') })) }),
    ),
  }),
  'GET /api/comment/item/:id': page(row({ comment: review, replies: list(review) })),
  'GET /api/comment/summary/detail/:id': row('count displayCount pursueCount describe'),
  'GET /api/quorvel/comment/best': row({ comment: review }),
  'GET /api/tags/limit': list(row('id name count positive')),
  'GET /api/quorvel/browsing/item': list((day) =>
    Object.fromEntries(
      Object.entries(day as object).map(([date, views]) => [
        date,
        list(
          row('date', {
            viewedItem: row({ item, skus: json(list(sku)), groupedSkuAttrs: attributeGroups }),
          }),
        )(views),
      ]),
    ),
  ),
  'DELETE /api/quorvel/browsing/item': done,
  'POST /api/quorvel/subscribe/arrival': done,
  'POST /api/quorvel/subscribe/reduce': done,

  'GET /api/quorvel/user/cart': cart,
  'POST /api/quorvel/offline/cart': cart,
  'POST /api/quorvel/carts': done,
  'POST /api/quorvel/offline/cart/change': yes,
  'POST /api/carts/batchDelete': done,
  'PUT /api/quorvel/value-add-remove': done,

  'GET /api/quorvel/order/preview': row(
    `fee originFee feeWithoutPromotions discount totalDiscount promotionId defaultSuperGlobalCouponId sign payType
     pickUpTime totalNumber`,
    {
      receiverInfo: address,
      promotions: list(promotion),
      superGlobalCoupons: list(promotion),
      richSkusByShops: list(
        row('promotionId shipmentPromotionId depositFee sign', {
          shop: row('id name'),
          shopPromotions: list(promotion),
          richSkus: list(
            row('quantity fee originFee discount depositFee promotionId giftPromotionId', {
              sku,
              item: row('id mainImage source'),
              skuPromotions: list(promotion),
              valueAddRelations: list(service),
            }),
          ),
        }),
      ),
    },
  ),
  'GET /api/quorvel/install/checkInstallAddress': list(row('itemId isInstall isDefaultInstall')),
  'POST /api/quorvel/point/buyer/order': row('score maxScore scoreWorth itemsMaxScore'),
  'GET /api/promotion/sku/fee': price,
  'POST /api/promotion/shop/fee': price,
  'POST /api/quorvel/promotion/global/fee': price,
  'POST /api/promotion/shop': list(promotion),
  'POST /api/quorvel/promotion/global': list(promotion),
  'PUT /api/quorvel/order/presale/final': done,
  'POST /api/quorvel/order/pay': paid,
  'POST /api/quorvel/order/yiqifu': paid,
  'GET /api/order/pay_status/:orderIds/:paymentId': row('status'),
  'GET /api/quorvel/order/pay/cpcn/binding': row(
    'accountName accountNumber bankId outId phoneNumber bankName',
  ),
  'POST /api/quorvel/order/pay/cpcn/quick/1302': row('success message'),
  'POST /api/quorvel/order/pay/cpcn/quick/1303': row('success'),
  'GET /api/quorvel/order/info': row('fee depositFee createTime payExpireSeconds tradeExpire', {
    orderReceiverInfos: list(row('receiverInfoJson')),
  }),

  'GET /api/buyer/invoice/list': list(invoiceTitle),
  'DELETE /api/buyer/invoice/:id': yes,
  'PUT /api/buyer/invoice/:id/setDefault': yes,
  'GET /api/buyer/receiver-infos': list(address),
  'POST /api/buyer/receiver-infos': yes,
  'PUT /api/buyer/receiver-infos/:id': yes,
  'DELETE /api/buyer/receiver-infos/:id': done,
  'PUT /api/buyer/receiver-infos/:id/set-default': done,
};
