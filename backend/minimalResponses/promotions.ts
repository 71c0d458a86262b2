/*
 * Reduces the responses about promotions, coupons, bookings, flash sales and lotteries. The shapes
 * build on each other: `promotion` is part of `coupon` and `skuPromotion`, and these are part of
 * the full promotion response of an item. A field added to `promotion` therefore shows up in many
 * endpoints. Fees and times mostly pass through `numberAsText`, while plain names in the strings
 * are picked without a transform of their own.
 */
import { attributeValues, presale } from './orderFields';
import {
  arrayOf,
  emptyBody,
  numberAsText,
  pagedListOf,
  pickFields,
  type Transform,
  truthyValue,
} from './transforms';

/** The times of promotions may be strings instead of numbers. */
const times = { startAt: numberAsText, endAt: numberAsText };
/**
 * The full promotion, as coupons, item promotions and the user's promotion list use it. Spreading
 * `times` covers `startAt` and `endAt`; the other times are in `extra` and need their own entries,
 * so a new time field has to be added there separately.
 */
export const promotion = pickFields('id name type', {
  ...times,
  conditionParams: pickFields('conditionType condition conditions', { conditionFee: numberAsText }),
  behaviorParams: pickFields(
    `returnFee discountType promotionIds couponPromotionIds skusWithDiscount skusWithSeckill skusWithBooking
     skuWithPresaleTimeInfo skusWithDepositInfo`,
    { reduceFee: numberAsText },
  ),
  extra: pickFields(
    `warmupEnable warmupTitle whiteRegionIds blackRegionIds buyTitleEnable areaLimited restrictions canGiveAway
     isCommon discountLevel`,
    {
      bookingStartAt: numberAsText,
      bookingEndAt: numberAsText,
      orderStartAt: numberAsText,
      orderEndAt: numberAsText,
      warmupStartAt: numberAsText,
    },
  ),
});
/**
 * A coupon is a promotion with `hasReceived` next to it. The `find-cart-coupons` endpoint gets
 * bare promotions, so its entry wraps each one as `{ promotion: ... }` to give it the same
 * nesting, without `hasReceived`.
 */
const coupon = pickFields('hasReceived', { promotion });
/**
 * Separates the coupons of items from those of shops, with the same element shape in both lists.
 */
const coupons = pickFields({ itemCoupons: arrayOf(coupon), shopCoupons: arrayOf(coupon) });

/**
 * Keeps `attrKey` as well as `attrVal`, unlike `attributeValues`, which the buyer's promotion and
 * presale lists use for their shorter `sku`.
 */
export const sku = pickFields(
  'id itemId name status price stockQuantity skuCode image extraPrice extra freeMixInfo',
  {
    attrs: arrayOf(pickFields('attrKey attrVal')),
  },
);
/**
 * Joins a promotion with the SKUs it applies to. The full promotion endpoint uses it for the
 * elements of `skuPromotions` and also for the single records `warmupSkuPromotion` and
 * `gitftPromotion`. `promotionInfo` holds the quantities, booking state and deposit data of one
 * SKU, and in `depositInfo` each element has its own `startAt` and `endAt`.
 */
const skuPromotion = pickFields({
  promotion,
  skuWithPromotions: arrayOf(
    pickFields('promotionPrice buyCount noticCount', {
      sku,
      promotionInfo: pickFields(
        `canBuyQuantity remainStockQuantity bookingQuantity bookingStatus hasBooked discount reduceFee`,
        {
          timeInfo: pickFields('predictDeliverTime', {
            depositStartAt: numberAsText,
            depositEndAt: numberAsText,
            finalPaymentStartAt: numberAsText,
            finalPaymentEndAt: numberAsText,
          }),
          depositInfo: arrayOf(pickFields('depositFee expandedDepositFee tieredPricingByTime', times)),
        },
      ),
    }),
  ),
});

/**
 * The buyer's bookings and flash sale entries share this page shape, so fields for either list
 * have to be added here.
 */
const participation = pagedListOf(
  pickFields('promotionOrderStartAt promotionOrderEndAt promotionPrice promotionStatus sharebPrice', {
    bookingLog: pickFields('itemId updatedAt'),
    item: pickFields('name mainImage'),
    sku: pickFields({ attrs: attributeValues }),
  }),
);

/**
 * An item in a flash sale. Its `promotion` is a new transform that picks just the `id`, not the
 * large exported one, which keeps each row of the sale short.
 */
const saleItem = pickFields('skuId promotionPrice itemNoticNum', {
  item: pickFields('id name highPrice listMainImage advertise'),
  promotion: pickFields('id'),
  promotionStatus: numberAsText,
  seckillInfo: pickFields('canBuyQuantity remainStockQuantity stockQuantity warmPrice booked'),
});
/**
 * One time slot of a flash sale with its items. `shows` returns a list of slots and
 * `shows/current` a single slot.
 */
const saleHours = pickFields('time firstEndAt isCurrent', { items: arrayOf(saleItem) });

/**
 * The names in this table are also the keys of the response, so `gitftPromotion` has to keep its
 * spelling to match. Receiving a coupon by id or giving one away uses `truthyValue`, whereas
 * receiving by code uses `emptyBody`.
 */
export const promotions: Record<string, Transform> = {
  'GET /api/quorvel/item/:id/full-promotion': pickFields(
    'skuPricesByDefaultPromotion isLoginAndLdap isRetailer showO2oCommissionRate commissionInfos',
    {
      skuPromotions: arrayOf(skuPromotion),
      warmupSkuPromotion: skuPromotion,
      gitftPromotion: skuPromotion,
      shopPromotions: arrayOf(promotion),
      itemCoupons: arrayOf(coupon),
      shopCoupons: arrayOf(coupon),
      commentPromotion: pickFields({ behaviorParams: pickFields('refundFee') }),
    },
  ),
  'GET /api/coupon/find': arrayOf(coupon),
  'POST /api/coupon/:id/receive': truthyValue,
  'GET /api/quorvel/coupon/for-cart': coupons,
  'GET /api/quorvel/coupon/all': arrayOf(coupon),
  'GET /api/quorvel/coupon/sendment/find-cart-coupons': arrayOf((given) => ({ promotion: promotion(given) })),
  'POST /api/quorvel/coupon/sendment/receive-by-code': emptyBody,
  'POST /api/quorvel/coupon/give-away/v2': truthyValue,
  'GET /api/quorvel/buyer/promotion/paging': pagedListOf(
    pickFields({ promotion, userPromotion: pickFields('id status availableQuantity', times) }),
  ),
  'GET /api/quorvel/presale-promotion/final-pay/promotion': arrayOf(promotion),

  'GET /api/quorvel/buyer/promotions/count': pickFields('bookingCount presaleCount seckillCount'),
  'GET /api/quorvel/booking-promotion/buyer/page': participation,
  'GET /api/quorvel/seckill-promotion/buyer/page': participation,
  'GET /api/quorvel/buyer/presale/orders': pagedListOf(
    pickFields('dispatchedGlobalDiscount isDepositPay isFinalPay', {
      shopOrder: pickFields('id fee status type'),
      skuOrderAndOperations: arrayOf(
        pickFields({
          sku: pickFields({ attrs: attributeValues }),
          skuOrder: pickFields('id itemId itemName skuImage depositFee'),
        }),
      ),
      payments: arrayOf(pickFields('paidAt')),
      preSalePromotion: presale,
    }),
  ),
  'GET /api/quorvel/seckill-promotion/shows': arrayOf(saleHours),
  'GET /api/quorvel/seckill-promotion/shows/current': saleHours,
  'POST /api/booking-promotion/buyer/create': emptyBody,
  'GET /api/quorvel/lottery-promotion/view': pickFields({
    lottery: pickFields({ prizes: arrayOf(pickFields('id name image')) }),
  }),
  'GET /api/quorvel/lottery-promotion/drawn-prize-result': pagedListOf(
    pickFields('userName prizeName createdAt'),
  ),
  'GET /api/quorvel/buyer/lottery-promotion/drawn-prize-result': pagedListOf(
    pickFields('prizeName createdAt'),
  ),
  'POST /api/quorvel/lottery-promotion/:id/drawn': pickFields('id name image receiveTypes receiveDesc', {
    type: numberAsText,
  }),
  'PUT /api/lottery-promotion/:id/receiver-info': emptyBody,
};
