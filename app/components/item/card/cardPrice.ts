import { formatPrice, formatRangePrice } from 'app/core/format/money';
import type { ItemCard } from 'app/services/search';

export function cardPrice({ price, lowPrice = 0, highPrice = 0 }: ItemCard): string {
  if (price || lowPrice === highPrice) return `¥${formatPrice(price || lowPrice)}`;
  return formatRangePrice(lowPrice, highPrice, { isNoSpace: true });
}
