import { DAY } from './seeded';
import { beginningOf, wallTime } from './wallClock';

/** "YYYY-MM" of a moment, by the mall's clock on the wall. */
export const monthOf = (at: number) => wallTime(at).slice(0, 7);

export const startOf = (month: string) => beginningOf(`${month}-01`);

export const nextMonth = (month: string) => monthOf(startOf(month) + 32 * DAY);

/** When a month is over, or a year "YYYY". */
export const endOf = (period: string) => startOf(nextMonth(period.length === 4 ? `${period}-12` : period));

/** The 10th of the next month. */
export const payoutOf = (month: string) => startOf(nextMonth(month)) + 9 * DAY;
