/** The kinds of promotions by their number. */
export const Promotion = {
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
} as const;

export const promotionType: Record<number, string> = {
  [Promotion.reduction]: '下单立减',
  [Promotion.spendAndSave]: '满减',
  [Promotion.lottery]: '乐透',
  [Promotion.booking]: '预约',
  [Promotion.couponsBack]: '满返(券)',
  [Promotion.flashSale]: '秒杀',
  [Promotion.cashBack]: '满返(现金)',
  [Promotion.presale]: '预售',
  [Promotion.gift]: '赠品',
  [Promotion.combination]: '随心配',
  [Promotion.companyPurchase]: '企业团购',
  [Promotion.companyProject]: '企业工程',
  [Promotion.staffPurchase]: '员工内购',
  [Promotion.pledge]: '认筹',
};

/** These have a banner of their own on the item screen. */
export const activityType: readonly number[] = [
  Promotion.booking,
  Promotion.flashSale,
  Promotion.presale,
  Promotion.staffPurchase,
  Promotion.pledge,
  Promotion.companyPurchase,
];

/** These are not listed among an item's promotions: they show elsewhere. */
export const excludeType: readonly number[] = [...activityType, Promotion.combination];

export const couponType: Record<number, string> = { 1: '商品券', 2: '满减券' };
