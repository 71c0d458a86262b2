/** Items for special cases, to test them and look at them. All other items are regular items in stock. */
export const TEST_ITEMS = {
  // Stock, status and type of the item
  partlySoldOut: 10101,
  soldOut: 15203,
  soldOutByChannel: 12403,
  lastPiece: 17107,
  offShelf: 10108,
  frozen: 11203,
  deleted: 13107,
  closedToMerchants: 16203,
  withoutReviews: 10203,
  withVideo: 13101,
  gift: 90101,
  service: 90201,
  pointsItem: 90301,
  virtualPointsItem: 90304,
  tooManyPoints: 90305,
  /** Can be paid completely with points. */
  paidByPoints: 95001,
  /** Delivered as card codes instead of a parcel. */
  cardCodes: 90501,
  /** Sold and shipped by another shop. */
  otherShop: 17101,

  // 下单立减: a reduced price, type 3
  reduction: 10103,
  reductionWithButton: 10105,
  reductionWarmup: 10106,
  // Shop promotions, types 22, 25, 27 and 23
  spendAndSave: 16102,
  couponsBack: 17101,
  cashBack: 15101,
  lottery: 17105,
  // 预约: can be booked before it is for sale, type 24
  bookingOpen: 11104,
  bookingWithCoupons: 11106,
  bookingClosed: 11105,
  bookingSale: 11102,
  // 秒杀: flash sales, type 26
  flashSale: 17104,
  flashSaleWarmup: 14201,
  flashSaleSoldOut: 14202,
  flashSaleLimitReached: 14203,
  flashSaleElsewhere: 14102,
  flashSaleNotHere: 14301,
  // 预售: a deposit first and the final payment later, type 28
  presale: 12202,
  presaleExpanding: 12301,
  presaleTiered: 13102,
  presaleWarmup: 13106,
  // 赠品: free gifts, type 29
  giftPromotion: 10102,
  giftsGone: 10107,
  // 随心配: cheaper together with other items, type 30
  combination: 16101,
  // Prices for companies and employees: 企业团购 31, 企业工程 32, 员工内购 39
  companyPurchase: 12104,
  companyProject: 12203,
  staffPurchase: 13103,
  // 认筹: pledges, which grant a coupon worth more than their price, type 41
  pledge: 90401,
  pledgeWarmup: 90402,
  pledgeEnded: 90403,

  reviewCashBack: 15102,
  couponOnAdding: 17103,
} as const;
