/** Promotion types as the server numbers them. */
export const PromotionType = {
  platform: 0,
  itemCoupon: 1,
  orderCoupon: 2,
  reduction: 3,
  spendAndSave: 22,
  lottery: 23,
  booking: 24,
  couponsBack: 25,
  flashSale: 26,
  cashBack: 27,
  presale: 28,
  gift: 29,
  combination: 30,
  companyPurchase: 31,
  companyProject: 32,
  staffPurchase: 39,
  /** 认筹: the user pays a deposit now and gets a coupon for the later sale. */
  pledge: 41,
  /** The coupon that the user gets for a pledge. */
  pledgeCoupon: 42,
  /** Q code: the brand's own coupon code. */
  qCode: 45,
} as const;

export const promotionType: Record<number, string> = {
  [PromotionType.reduction]: '下单立减',
  [PromotionType.spendAndSave]: '满减',
  [PromotionType.lottery]: '乐透',
  [PromotionType.booking]: '预约',
  [PromotionType.couponsBack]: '满返(券)',
  [PromotionType.flashSale]: '秒杀',
  [PromotionType.cashBack]: '满返(现金)',
  [PromotionType.presale]: '预售',
  [PromotionType.gift]: '赠品',
  [PromotionType.combination]: '随心配',
  [PromotionType.companyPurchase]: '企业团购',
  [PromotionType.companyProject]: '企业工程',
  [PromotionType.staffPurchase]: '员工内购',
  [PromotionType.pledge]: '认筹',
};

/** Promotions with their own banner on the item screen. */
export const activityType: readonly number[] = [
  PromotionType.booking,
  PromotionType.flashSale,
  PromotionType.presale,
  PromotionType.staffPurchase,
  PromotionType.pledge,
  PromotionType.companyPurchase,
];

/** Promotions that aren't in an item's list of promotions, because the screen shows them elsewhere. */
export const excludeType: readonly number[] = [...activityType, PromotionType.combination];
