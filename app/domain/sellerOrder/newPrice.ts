import { type Fen, formatPrice, yuanToFen } from 'app/core/format/money';
import { priceRule } from 'app/core/regexRules';
import type { OrderAllocation } from 'app/domain/order';

/** The lowest and highest price of an order line, for all pieces. */
export const getPriceRange = ({ price, quantity }: OrderAllocation) => ({
  min: price.o2oLowPrice * quantity,
  max: price.o2oHigtPrice * quantity,
});

/** Handles input in the price field, in yuan: caps it at the maximum, and ignores anything that isn't a price. */
export function limitTypedPrice(before: string, typed: string, maxPrice = Number.POSITIVE_INFINITY): string {
  const text = typed.replaceAll(',', '');
  if (text !== '' && !priceRule.test(text)) return before;
  return (yuanToFen(text) ?? 0) > maxPrice ? formatPrice(maxPrice) : text;
}

/** Converts the input to fen. An empty field stays empty, so that the server rejects it. 0 would be a valid price. */
export const parseNewPrice = (text: string): Fen | '' => yuanToFen(text.replaceAll(',', '')) ?? '';
