import { BEIJING_OFFSET } from '../beijingTime';
import { DAY } from '../seededRandom';

/** The number of a day in Beijing time, counted from 1970. */
export const toDayNumber = (at: number) => Math.floor((at + BEIJING_OFFSET) / DAY);
export const getDayStart = (day: number) => day * DAY - BEIJING_OFFSET;

/** Adds yesterday's figures with the suffix `Yesterday`, as the API sends them. */
export const withYesterday = (today: object, yesterday: object) => ({
  ...today,
  ...Object.fromEntries(Object.entries(yesterday).map(([name, value]) => [`${name}Yesterday`, value])),
});
