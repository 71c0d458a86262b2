import { formatDateTime, parseDate } from './beijingTime';
import { DAY } from './seededRandom';

/** Returns the month as "YYYY-MM", in Beijing time. */
export const toMonth = (at: number) => formatDateTime(at).slice(0, 7);

export const getMonthStart = (month: string) => parseDate(`${month}-01`);

export const getNextMonth = (month: string) => toMonth(getMonthStart(month) + 32 * DAY);

/** Returns the end of a month "YYYY-MM" or a year "YYYY". */
export const getPeriodEnd = (period: string) =>
  getMonthStart(getNextMonth(period.length === 4 ? `${period}-12` : period));

/** Earnings are paid out on the 10th of the next month. */
export const getPayoutDate = (month: string) => getMonthStart(getNextMonth(month)) + 9 * DAY;
