/** The kinds of promotions by their number. */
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
  pledge: 41,
  /** What a pledge buys. */
  pledgeCoupon: 42,
  /** A code of the maker's own. */
  makerCode: 45,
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

/** These have a banner of their own on the item screen. */
export const activityType: readonly number[] = [
  PromotionType.booking,
  PromotionType.flashSale,
  PromotionType.presale,
  PromotionType.staffPurchase,
  PromotionType.pledge,
  PromotionType.companyPurchase,
];

/** These are not listed among an item's promotions: they show elsewhere. */
export const excludeType: readonly number[] = [...activityType, PromotionType.combination];
