import { DAY, HOUR } from './seeded';

const BEIJING = 8 * HOUR;

/** "HH:mm" of a moment, by the mall's clock on the wall. */
export const timeOfDay = (at: number) => new Date(at + BEIJING).toISOString().slice(11, 16);

/** "YYYY-MM" of a moment, by the mall's clock on the wall. */
export const monthOf = (at: number) => new Date(at + BEIJING).toISOString().slice(0, 7);

export const startOf = (month: string) => Date.parse(`${month}-01T00:00:00+08:00`);

export const nextMonth = (month: string) => monthOf(startOf(month) + 32 * DAY);

/** The 10th of the next month. */
export const payoutOf = (month: string) => startOf(nextMonth(month)) + 9 * DAY;
