interface MaskOptions {
  /** How many characters stay visible at the start and at the end. */
  prefix: number;
  suffix: number;
}

/** Replaces the middle of a string with asterisks. If that would hide nothing, the end is hidden too. */
function maskString(text: string, { prefix, suffix }: MaskOptions): string {
  const visibleSuffix = text.length > prefix + suffix ? suffix : 0;
  const hidden = Math.max(0, text.length - prefix - visibleSuffix);
  return text.slice(0, prefix) + '*'.repeat(hidden) + text.slice(text.length - visibleSuffix);
}

export const maskName = (name = ''): string => maskString(name, { prefix: 1, suffix: 1 });
export const maskPhoneNumber = (phone = ''): string => maskString(phone, { prefix: 3, suffix: 4 });
export { maskPhoneNumber as safePhone };

const CARD_GROUP = 4;

/** Splits a card number into groups of four and masks the middle ones: `6222`, `****`, `****`, `0123`. */
export function maskBankCardNumber(cardNumber = ''): string[] {
  const firstLength = cardNumber.length % CARD_GROUP || CARD_GROUP;
  const hiddenGroups = Math.max(0, (cardNumber.length - CARD_GROUP - firstLength) / CARD_GROUP);
  const hidden = Array<string>(hiddenGroups).fill('*'.repeat(CARD_GROUP));
  return [
    cardNumber.slice(0, firstLength),
    ...hidden,
    cardNumber.slice(firstLength).slice(-CARD_GROUP),
  ].filter(Boolean);
}

interface AddressParts {
  province?: string | null;
  city?: string | null;
  region?: string | null;
  street?: string | null;
  detail?: string | null;
}

/** Joins the parts of a postal address. Returns '' if there are none. */
export const formatAddress = ({ province, city, region, street, detail }: AddressParts): string =>
  [province, city, region, street, detail].filter(Boolean).join(' ');

/** Replaces line breaks and repeated spaces in a name or title with single spaces. */
export const replaceText = (text?: string | null): string => (text ?? '').replace(/\s+/g, ' ').trim();
export { replaceText as formatGoodName };

/** Splits camel case: `sumTrendChart` gives `sum/trend/chart` with the separator `/`. */
export const formatCamelCase = (text: string, separator = '_'): string =>
  text.replace(/[A-Z]/g, (letter) => separator + letter.toLowerCase());
