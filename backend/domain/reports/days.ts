import { BEIJING_OFFSET } from '../beijingTime';
import { DAY } from '../seededRandom';

/** Days are counted by the mall's clock on the wall. */
export const toDayNumber = (at: number) => Math.floor((at + BEIJING_OFFSET) / DAY);
export const getDayStart = (day: number) => day * DAY - BEIJING_OFFSET;

/** Every figure with its twin of the day before. */
export const withYesterday = (today: object, yesterday: object) => ({
  ...today,
  ...Object.fromEntries(Object.entries(yesterday).map(([name, value]) => [`${name}Yesterday`, value])),
});
