import { formatDate } from 'app/core/format/date';
import type { Period } from 'app/domain/bill';

/** Nothing was settled before it. */
export const FIRST_MONTH = new Date(2018, 0, 1);

const getFirstDay = (date: Date, monthsLater = 0) =>
  new Date(date.getFullYear(), date.getMonth() + monthsLater, 1);

const formatDay = (date: Date) => formatDate(date, 'YYYY-MM-DD');

/** The month of a date. */
export const getMonthPeriod = (date: Date): Period => ({
  startAt: formatDay(getFirstDay(date)),
  endAt: formatDay(getFirstDay(date, 1)),
});

export const getPreviousMonth = (now = new Date()) => getFirstDay(now, -1);

/** "2026-12", as a route names a month; anything else is no month. */
export const parseMonth = (name = ''): Date | undefined => {
  const [, year, month] = name.match(/^(\d{4})-(\d{1,2})$/) ?? [];
  return year ? new Date(Number(year), Number(month) - 1, 1) : undefined;
};
