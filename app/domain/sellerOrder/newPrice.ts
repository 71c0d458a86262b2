import { type Fen, formatPrice, yuanToFen } from 'app/core/format/money';
import { priceRule } from 'app/core/rules';
import type { OrderAllocation } from 'app/domain/order';

/** What a line may cost, for all its pieces. */
export const getPriceRange = ({ price, quantity }: OrderAllocation) => ({
  min: price.o2oLowPrice * quantity,
  max: price.o2oHigtPrice * quantity,
});

/** A price as it is typed, in yuan: anything else than a price isn't taken, and nothing above the most stands. */
export function limitTypedPrice(before: string, typed: string, maxPrice = Number.POSITIVE_INFINITY): string {
  const text = typed.replaceAll(',', '');
  if (text !== '' && !priceRule.test(text)) return before;
  return (yuanToFen(text) ?? 0) > maxPrice ? formatPrice(maxPrice) : text;
}

/** What is sent of it: an empty field stays empty, and the server refuses it. */
export const parseNewPrice = (text: string): Fen | '' => yuanToFen(text.replaceAll(',', '')) ?? '';
