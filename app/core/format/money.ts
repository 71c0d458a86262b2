/** An amount of money in whole fen. Records and requests carry nothing else. */
export type Fen = number;

/** What the user typed as yuan, or what a payment page reports: `12.5` gives 1250. Nothing when it is no amount. */
export function yuanToFen(yuan: string | number | null | undefined): Fen | undefined {
  const text = String(yuan ?? '').trim();
  return /^\d+(\.\d{0,2})?$/.test(text) ? Math.round(Number(text) * 100) : undefined;
}

/** A fraction of a fen is cut off, but not the one that a division before left behind by its rounding. */
function wholeFen(amount: unknown): Fen {
  const fen = Math.trunc(Number(Number(amount).toPrecision(15)));
  return Number.isFinite(fen) ? fen : 0;
}

const DECIMALS = 2;

/** Yuan with two decimals and no separators: `19.90`. It can be read back as a number. */
export function formatPrice(amount: unknown): string {
  const fen = wholeFen(amount);
  const digits = String(Math.abs(fen)).padStart(DECIMALS + 1, '0');
  return `${fen < 0 ? '-' : ''}${digits.slice(0, -DECIMALS)}.${digits.slice(-DECIMALS)}`;
}

/** Yuan with thousands separators: `12,345.67`, without decimals `12,345`. */
export function amountFormat(amount: unknown, withDecimals = true): string {
  const [yuan, decimals] = formatPrice(amount).split('.');
  const grouped = yuan.replace(/\B(?=(\d{3})+$)/g, ',');
  return withDecimals ? `${grouped}.${decimals}` : grouped;
}

/** Yuan without the decimals that say nothing: `20`, `19.9`. */
export const formatPriceShort = (amount: unknown): string => String(Number(formatPrice(amount)));

/** `¥19.90 - 29.90`, for narrow places without blanks. */
export const formatRangePrice = (low: unknown, high: unknown, { isNoSpace = false } = {}): string =>
  `¥${[low, high].map(formatPrice).join(isNoSpace ? '-' : ' - ')}`;

/** A discount in percent of the price: 85 reads `8.5折`. */
export const formatDiscount = (percent: unknown): string => `${Number(percent) / 10}折`;
