import { amountFormat } from 'app/core/format/money';

export type FigureType = 'default' | 'price' | 'rate';

const inPercent = (rate: number) => (rate / 100).toFixed(2);

export function dataFormat(type: FigureType = 'default', value: number | null | undefined = 0): string {
  if (type === 'rate') return `${inPercent(value ?? 0)}%`;
  return type === 'price' ? amountFormat(value ?? 0) : String(value ?? 0);
}

/** A rate without its sign and "%"; nothing at all is a plain 0. */
export const rateText = (rate = 0) => (rate ? inPercent(Math.abs(rate)) : '0');
