import { formatDate } from 'app/core/format/date';
import type { Period } from 'app/domain/bill';

/** The earliest month that users can select; there are no bills before it. */
export const FIRST_MONTH = new Date(2018, 0, 1);

const getFirstDay = (date: Date, monthsLater = 0) =>
  new Date(date.getFullYear(), date.getMonth() + monthsLater, 1);

const formatDay = (date: Date) => formatDate(date, 'YYYY-MM-DD');

/** The month that contains the date. */
export const getMonthPeriod = (date: Date): Period => ({
  startAt: formatDay(getFirstDay(date)),
  endAt: formatDay(getFirstDay(date, 1)),
});

export const getPreviousMonth = (now = new Date()) => getFirstDay(now, -1);

/** Parses a month from the route params, such as "2026-12". Returns undefined if it has another format. */
export const parseMonth = (name = ''): Date | undefined => {
  const [, year, month] = name.match(/^(\d{4})-(\d{1,2})$/) ?? [];
  return year ? new Date(Number(year), Number(month) - 1, 1) : undefined;
};
