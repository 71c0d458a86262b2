interface MaskOptions {
  /** How many characters stay at the start and at the end. */
  prefix: number;
  suffix: number;
}

/** A text too short to keep its end keeps its start only. */
function maskString(text: string, { prefix, suffix }: MaskOptions): string {
  const kept = text.length > prefix + suffix ? suffix : 0;
  const hidden = Math.max(0, text.length - prefix - kept);
  return text.slice(0, prefix) + '*'.repeat(hidden) + text.slice(text.length - kept);
}

export const maskName = (name = ''): string => maskString(name, { prefix: 1, suffix: 1 });
export const maskPhoneNumber = (phone = ''): string => maskString(phone, { prefix: 3, suffix: 4 });
export { maskPhoneNumber as safePhone };

const CARD_GROUP = 4;

/** The pieces of a card number as a card shows them: `6222`, `****`, `****`, `0123`. */
export function maskBankCardNumber(cardNumber = ''): string[] {
  const head = cardNumber.length % CARD_GROUP || CARD_GROUP;
  const hiddenGroups = Math.max(0, (cardNumber.length - CARD_GROUP - head) / CARD_GROUP);
  const hidden = Array<string>(hiddenGroups).fill('*'.repeat(CARD_GROUP));
  return [cardNumber.slice(0, head), ...hidden, cardNumber.slice(head).slice(-CARD_GROUP)].filter(Boolean);
}

interface AddressParts {
  province?: string | null;
  city?: string | null;
  region?: string | null;
  street?: string | null;
  detail?: string | null;
}

/** An address in one line; empty when it has no part. */
export const formatAddress = ({ province, city, region, street, detail }: AddressParts): string =>
  [province, city, region, street, detail].filter(Boolean).join(' ');

/** A name or title as the merchant wrote it, without line breaks and runs of blanks. */
export const replaceText = (text?: string | null): string => (text ?? '').replace(/\s+/g, ' ').trim();
export { replaceText as formatGoodName };

/** `sumTrendChart` becomes `sum/trend/chart` with the separator `/`. */
export const formatCamelCase = (text: string, separator = '_'): string =>
  text.replace(/[A-Z]/g, (letter) => separator + letter.toLowerCase());
