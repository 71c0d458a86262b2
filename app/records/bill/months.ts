import { formatDate } from 'app/core/format/date';
import type { Period } from 'app/records/bill';

const firstOf = (date: Date, monthsLater = 0) =>
  new Date(date.getFullYear(), date.getMonth() + monthsLater, 1);

const dayText = (date: Date) => formatDate(date, 'YYYY-MM-DD');

/** The month of a date. */
export const monthPeriod = (date: Date): Period => ({
  startAt: dayText(firstOf(date)),
  endAt: dayText(firstOf(date, 1)),
});

export const lastMonth = (now = new Date()) => firstOf(now, -1);
