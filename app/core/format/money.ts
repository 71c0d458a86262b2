/** An amount of money in whole fen (100 fen = 1 yuan), as in all records and requests. */
export type Fen = number;

/**
 * Converts yuan, as typed by the user or reported by a payment page, to fen: `12.5` gives 1250. Returns undefined if it
 * isn't a valid amount.
 */
export function yuanToFen(yuan: string | number | null | undefined): Fen | undefined {
  const text = String(yuan ?? '').trim();
  return /^\d+(\.\d{0,2})?$/.test(text) ? Math.round(Number(text) * 100) : undefined;
}

/** Drops fractions of a fen, but corrects floating-point errors first: 28.999999999999996 gives 29. */
function wholeFen(amount: unknown): Fen {
  const fen = Math.trunc(Number(Number(amount).toPrecision(15)));
  return Number.isFinite(fen) ? fen : 0;
}

const DECIMALS = 2;

/** Formats fen as yuan with two decimals and no thousands separators: `19.90`. */
export function formatPrice(amount: unknown): string {
  const fen = wholeFen(amount);
  const digits = String(Math.abs(fen)).padStart(DECIMALS + 1, '0');
  return `${fen < 0 ? '-' : ''}${digits.slice(0, -DECIMALS)}.${digits.slice(-DECIMALS)}`;
}

/** Formats fen as yuan with thousands separators: `12,345.67`, or `12,345` without decimals. */
export function amountFormat(amount: unknown, withDecimals = true): string {
  const [yuan, decimals] = formatPrice(amount).split('.');
  const grouped = yuan.replace(/\B(?=(\d{3})+$)/g, ',');
  return withDecimals ? `${grouped}.${decimals}` : grouped;
}

/** Formats fen as yuan without trailing zeros: `20`, `19.9`. */
export const formatPriceShort = (amount: unknown): string => String(Number(formatPrice(amount)));

/** Formats a price range: `¥19.90 - 29.90`. `isNoSpace` omits the spaces to save room. */
export const formatRangePrice = (low: unknown, high: unknown, { isNoSpace = false } = {}): string =>
  `¥${[low, high].map(formatPrice).join(isNoSpace ? '-' : ' - ')}`;

/** Formats a discount, given as the percentage of the price that remains: 85 gives `8.5折`. */
export const formatDiscount = (percent: unknown): string => `${Number(percent) / 10}折`;
