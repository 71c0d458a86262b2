import { HOUR } from './seededRandom';

/** All dates and times are in Beijing time, whatever the time zone of this machine is. */
export const BEIJING_OFFSET = 8 * HOUR;

/** Returns "YYYY-MM-DD HH:mm:ss". */
export const formatDateTime = (at: number) =>
  new Date(at + BEIJING_OFFSET).toISOString().slice(0, 19).replace('T', ' ');

/** Returns "YYYY-MM-DD". */
export const formatDate = (at: number) => formatDateTime(at).slice(0, 10);

/** Returns "HH:mm". */
export const formatTime = (at: number) => formatDateTime(at).slice(11, 16);

/** Returns the start of a day given as "YYYY-MM-DD". */
export const parseDate = (day: string) => Date.parse(`${day}T00:00:00+08:00`);
