import type { ItemCard } from 'app/records/item';

/** What a card says of a promotion, by the promotion's kind. */
const LABELS: Record<number, string> = {
  1: '券',
  2: '券',
  3: '下单立减',
  22: '满减',
  23: '乐透',
  25: '券',
  27: '满返',
  29: '赠品',
  31: '企业团购',
  32: '企业工程',
};

/** These lie across the picture, with a text of their own. */
const BANNER_TYPES = [24, 26, 28, 39, 41];

/** A promotion that only runs elsewhere. */
const OTHER_CHANNEL = '1';

/** Each label once; a promotion that is still to come has its banner and no label. */
export function labelsOf({ promotionTypes, warmTag }: ItemCard): string[] {
  const running = (promotionTypes ?? []).filter((type) => Number(type) !== Number(warmTag?.promotionType));
  return [...new Set(running.flatMap((type) => LABELS[type] ?? []))];
}

export function bannerOf({ promotionTags, warmTag }: ItemCard): string | undefined {
  const tag = promotionTags?.find(({ promotionType }) => BANNER_TYPES.includes(Number(promotionType)));
  if (String(tag?.promotionInfo?.channel) === OTHER_CHANNEL) return undefined;
  return tag?.tagDesc || warmTag?.tagDesc || undefined;
}
