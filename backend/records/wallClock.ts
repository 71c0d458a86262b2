import { HOUR } from './seeded';

/** The mall's clock on the wall shows China's time, whatever machine the mall runs on. */
export const BEIJING = 8 * HOUR;

/** "YYYY-MM-DD HH:mm:ss" */
export const wallTime = (at: number) => new Date(at + BEIJING).toISOString().slice(0, 19).replace('T', ' ');

/** "YYYY-MM-DD" */
export const dayText = (at: number) => wallTime(at).slice(0, 10);

/** "HH:mm" */
export const timeOfDay = (at: number) => wallTime(at).slice(11, 16);

/** When a day "YYYY-MM-DD" begins. */
export const beginningOf = (day: string) => Date.parse(`${day}T00:00:00+08:00`);
