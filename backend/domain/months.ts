import { formatDateTime, parseDate } from './beijingTime';
import { DAY } from './seededRandom';

/** "YYYY-MM" of a moment, by the mall's clock on the wall. */
export const toMonth = (at: number) => formatDateTime(at).slice(0, 7);

export const getMonthStart = (month: string) => parseDate(`${month}-01`);

export const getNextMonth = (month: string) => toMonth(getMonthStart(month) + 32 * DAY);

/** When a month is over, or a year "YYYY". */
export const getPeriodEnd = (period: string) =>
  getMonthStart(getNextMonth(period.length === 4 ? `${period}-12` : period));

/** The 10th of the next month. */
export const getPayoutDate = (month: string) => getMonthStart(getNextMonth(month)) + 9 * DAY;
