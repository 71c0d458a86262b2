/*
 * Turns report numbers into text, counting missing values as 0.
 */
import { amountFormat } from 'app/core/format/money';

export type MetricType = 'default' | 'price' | 'rate';

/**
 * 1234 becomes "12.34".
 */
const toPercent = (rate: number) => (rate / 100).toFixed(2);

export function dataFormat(type: MetricType = 'default', value: number | null | undefined = 0): string {
  // The parameter's default covers only undefined, so null needs `?? 0`.
  if (type === 'rate') return `${toPercent(value ?? 0)}%`;
  return type === 'price' ? amountFormat(value ?? 0) : String(value ?? 0);
}

/** Formats a change in percent, without sign and "%". */
export const formatRate = (rate = 0) => (rate ? toPercent(Math.abs(rate)) : '0');
