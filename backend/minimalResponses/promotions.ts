import { presale, values } from './order';
import { digits, done, list, page, row, type Say, yes } from './say';

/** Amounts and times of an offer are numbers or their texts. */
const times = { startAt: digits, endAt: digits };
export const promotion = row('id name type', {
  ...times,
  conditionParams: row('conditionType condition conditions', { conditionFee: digits }),
  behaviorParams: row(
    `returnFee discountType promotionIds couponPromotionIds skusWithDiscount skusWithSeckill skusWithBooking
     skuWithPresaleTimeInfo skusWithDepositInfo`,
    { reduceFee: digits },
  ),
  extra: row(
    `warmupEnable warmupTitle whiteRegionIds blackRegionIds buyTitleEnable areaLimited restrictions canGiveAway
     isCommon discountLevel`,
    {
      bookingStartAt: digits,
      bookingEndAt: digits,
      orderStartAt: digits,
      orderEndAt: digits,
      warmupStartAt: digits,
    },
  ),
});
const coupon = row('hasReceived', { promotion });
const coupons = row({ itemCoupons: list(coupon), shopCoupons: list(coupon) });

export const sku = row(
  'id itemId name status price stockQuantity skuCode image extraPrice extra freeMixInfo',
  {
    attrs: list(row('attrKey attrVal')),
  },
);
const skuPromotion = row({
  promotion,
  skuWithPromotions: list(
    row('promotionPrice buyCount noticCount', {
      sku,
      promotionInfo: row(
        `canBuyQuantity remainStockQuantity bookingQuantity bookingStatus hasBooked discount reduceFee`,
        {
          timeInfo: row('predictDeliverTime', {
            depositStartAt: digits,
            depositEndAt: digits,
            finalPaymentStartAt: digits,
            finalPaymentEndAt: digits,
          }),
          depositInfo: list(row('depositFee expandedDepositFee tieredPricingByTime', times)),
        },
      ),
    }),
  ),
});

const participation = page(
  row('promotionOrderStartAt promotionOrderEndAt promotionPrice promotionStatus sharebPrice', {
    bookingLog: row('itemId updatedAt'),
    item: row('name mainImage'),
    sku: row({ attrs: values }),
  }),
);

const saleItem = row('skuId promotionPrice itemNoticNum', {
  item: row('id name highPrice listMainImage advertise'),
  promotion: row('id'),
  promotionStatus: digits,
  seckillInfo: row('canBuyQuantity remainStockQuantity stockQuantity warmPrice booked'),
});
const saleHours = row('time firstEndAt isCurrent', { items: list(saleItem) });

export const promotions: Record<string, Say> = {
  'GET /api/quorvel/item/:id/full-promotion': row(
    'skuPricesByDefaultPromotion isLoginAndLdap isRetailer showO2oCommissionRate commissionInfos',
    {
      skuPromotions: list(skuPromotion),
      warmupSkuPromotion: skuPromotion,
      gitftPromotion: skuPromotion,
      shopPromotions: list(promotion),
      itemCoupons: list(coupon),
      shopCoupons: list(coupon),
      commentPromotion: row({ behaviorParams: row('refundFee') }),
    },
  ),
  'GET /api/coupon/find': list(coupon),
  'POST /api/coupon/:id/receive': yes,
  'GET /api/quorvel/coupon/for-cart': coupons,
  'GET /api/quorvel/coupon/all': list(coupon),
  'GET /api/quorvel/coupon/sendment/find-cart-coupons': list((given) => ({ promotion: promotion(given) })),
  'POST /api/quorvel/coupon/sendment/receive-by-code': done,
  'POST /api/quorvel/coupon/give-away/v2': yes,
  'GET /api/quorvel/buyer/promotion/paging': page(
    row({ promotion, userPromotion: row('id status availableQuantity', times) }),
  ),
  'GET /api/quorvel/presale-promotion/final-pay/promotion': list(promotion),

  'GET /api/quorvel/buyer/promotions/count': row('bookingCount presaleCount seckillCount'),
  'GET /api/quorvel/booking-promotion/buyer/page': participation,
  'GET /api/quorvel/seckill-promotion/buyer/page': participation,
  'GET /api/quorvel/buyer/presale/orders': page(
    row('dispatchedGlobalDiscount isDepositPay isFinalPay', {
      shopOrder: row('id fee status type'),
      skuOrderAndOperations: list(
        row({
          sku: row({ attrs: values }),
          skuOrder: row('id itemId itemName skuImage depositFee'),
        }),
      ),
      payments: list(row('paidAt')),
      preSalePromotion: presale,
    }),
  ),
  'GET /api/quorvel/seckill-promotion/shows': list(saleHours),
  'GET /api/quorvel/seckill-promotion/shows/current': saleHours,
  'POST /api/booking-promotion/buyer/create': done,
  'GET /api/quorvel/lottery-promotion/view': row({
    lottery: row({ prizes: list(row('id name image')) }),
  }),
  'GET /api/quorvel/lottery-promotion/drawn-prize-result': page(row('userName prizeName createdAt')),
  'GET /api/quorvel/buyer/lottery-promotion/drawn-prize-result': page(row('prizeName createdAt')),
  'POST /api/quorvel/lottery-promotion/:id/drawn': row('id name image receiveTypes receiveDesc', {
    type: digits,
  }),
  'PUT /api/lottery-promotion/:id/receiver-info': done,
};
