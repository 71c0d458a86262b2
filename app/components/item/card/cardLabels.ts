import type { ItemCard } from 'app/domain/item';
import { PromotionType } from 'app/domain/promotion/promotionTypes';

/** Labels of the promotion types on product cards. */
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

/**
 * Promotions that are shown as a banner across the image instead of a label. The banner's text comes from the server.
 */
const BANNER_TYPES: readonly number[] = [
  PromotionType.booking,
  PromotionType.flashSale,
  PromotionType.presale,
  PromotionType.staffPurchase,
  PromotionType.pledge,
];

/** The channel of promotions that aren't valid in the app. */
const OTHER_CHANNEL = '1';

/** Returns the promotion labels of a card, without duplicates. Upcoming promotions only have a banner. */
export function getCardLabels({ promotionTypes, warmTag }: ItemCard): string[] {
  const running = (promotionTypes ?? []).filter((type) => Number(type) !== Number(warmTag?.promotionType));
  return [...new Set(running.flatMap((type) => LABELS[type] ?? []))];
}

export function getCardBanner({ promotionTags, warmTag }: ItemCard): string | undefined {
  const tag = promotionTags?.find(({ promotionType }) => BANNER_TYPES.includes(Number(promotionType)));
  if (String(tag?.promotionInfo?.channel) === OTHER_CHANNEL) return undefined;
  return tag?.tagDesc || warmTag?.tagDesc || undefined;
}
