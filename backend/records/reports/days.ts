import { DAY } from '../seeded';
import { BEIJING } from '../wallClock';

/** Days are counted by the mall's clock on the wall. */
export const dayOf = (at: number) => Math.floor((at + BEIJING) / DAY);
export const startOfDay = (day: number) => day * DAY - BEIJING;

/** Every figure with its twin of the day before. */
export const besideYesterday = (today: object, yesterday: object) => ({
  ...today,
  ...Object.fromEntries(Object.entries(yesterday).map(([name, value]) => [`${name}Yesterday`, value])),
});
