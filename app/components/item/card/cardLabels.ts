import type { ItemCard } from 'app/domain/item';
import { PromotionType } from 'app/domain/promotion/promotionTypes';

/** What a card says of a promotion, by the promotion's kind. */
const LABELS: Record<number, string> = {
  [PromotionType.itemCoupon]: '券',
  [PromotionType.orderCoupon]: '券',
  [PromotionType.reduction]: '下单立减',
  [PromotionType.spendAndSave]: '满减',
  [PromotionType.lottery]: '乐透',
  [PromotionType.couponsBack]: '券',
  [PromotionType.cashBack]: '满返',
  [PromotionType.gift]: '赠品',
  [PromotionType.companyPurchase]: '企业团购',
  [PromotionType.companyProject]: '企业工程',
};

/** These lie across the picture, with a text of their own. */
const BANNER_TYPES: readonly number[] = [
  PromotionType.booking,
  PromotionType.flashSale,
  PromotionType.presale,
  PromotionType.staffPurchase,
  PromotionType.pledge,
];

/** A promotion that only runs elsewhere. */
const OTHER_CHANNEL = '1';

/** Each label once; a promotion that is still to come has its banner and no label. */
export function getCardLabels({ promotionTypes, warmTag }: ItemCard): string[] {
  const running = (promotionTypes ?? []).filter((type) => Number(type) !== Number(warmTag?.promotionType));
  return [...new Set(running.flatMap((type) => LABELS[type] ?? []))];
}

export function getCardBanner({ promotionTags, warmTag }: ItemCard): string | undefined {
  const tag = promotionTags?.find(({ promotionType }) => BANNER_TYPES.includes(Number(promotionType)));
  if (String(tag?.promotionInfo?.channel) === OTHER_CHANNEL) return undefined;
  return tag?.tagDesc || warmTag?.tagDesc || undefined;
}
