import type { CityRecord } from 'app/domain/store';
import { shortCityName } from '../useStoreCity';

export interface City {
  id: number;
  name: string;
  /** The name in pinyin, without spaces. */
  pinyin: string;
  /** The initials of the pinyin, such as "qd" for 青岛. */
  shortName: string;
}

export interface CityGroup {
  level: string;
  cities: City[];
}

const OTHERS = '#';

const toCity = ({ id, name, pinyin = '' }: CityRecord): City => ({
  id,
  name: shortCityName(name),
  pinyin: pinyin.replaceAll(' ', ''),
  shortName: pinyin
    .split(' ')
    .map((syllable) => syllable.charAt(0))
    .join(''),
});

/** Groups the cities by the first letter of their pinyin. Those without pinyin come last. */
export function groupCities(records: readonly CityRecord[]): CityGroup[] {
  const groups = new Map<string, City[]>();
  for (const city of records.map(toCity)) {
    const letter = city.pinyin.charAt(0).toUpperCase();
    const level = /[A-Z]/.test(letter) ? letter : OTHERS;
    groups.set(level, [...(groups.get(level) ?? []), city]);
  }
  return [...groups]
    .map(([level, cities]) => ({ level, cities }))
    .sort((a, b) => Number(a.level === OTHERS) - Number(b.level === OTHERS) || (a.level < b.level ? -1 : 1));
}

/** Returns the cities whose name, pinyin or initials start with the text. */
export const findCities = (groups: readonly CityGroup[], typed: string): City[] =>
  typed === ''
    ? []
    : groups
        .flatMap(({ cities }) => cities)
        .filter(({ name, pinyin, shortName }) =>
          [name, pinyin, shortName].some((word) => word.startsWith(typed)),
        );
