import { HOUR } from './seededRandom';

/** The mall's clock on the wall shows China's time, whatever machine the mall runs on. */
export const BEIJING_OFFSET = 8 * HOUR;

/** "YYYY-MM-DD HH:mm:ss" */
export const formatDateTime = (at: number) =>
  new Date(at + BEIJING_OFFSET).toISOString().slice(0, 19).replace('T', ' ');

/** "YYYY-MM-DD" */
export const formatDate = (at: number) => formatDateTime(at).slice(0, 10);

/** "HH:mm" */
export const formatTime = (at: number) => formatDateTime(at).slice(11, 16);

/** When a day "YYYY-MM-DD" begins. */
export const parseDate = (day: string) => Date.parse(`${day}T00:00:00+08:00`);
