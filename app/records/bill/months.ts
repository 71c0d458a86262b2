import { formatDate } from 'app/core/format/date';
import type { Period } from 'app/records/bill';

/** Nothing was settled before it. */
export const FIRST_MONTH = new Date(2018, 0, 1);

const firstOf = (date: Date, monthsLater = 0) =>
  new Date(date.getFullYear(), date.getMonth() + monthsLater, 1);

const dayText = (date: Date) => formatDate(date, 'YYYY-MM-DD');

/** The month of a date. */
export const monthPeriod = (date: Date): Period => ({
  startAt: dayText(firstOf(date)),
  endAt: dayText(firstOf(date, 1)),
});

export const lastMonth = (now = new Date()) => firstOf(now, -1);

/** "2026-12", as a route names a month; anything else is no month. */
export const monthNamed = (name = ''): Date | undefined => {
  const [, year, month] = name.match(/^(\d{4})-(\d{1,2})$/) ?? [];
  return year ? new Date(Number(year), Number(month) - 1, 1) : undefined;
};
