import type { CityRecord } from 'app/domain/store';
import { removeCitySuffix } from '../useStoreCity';

export interface City {
  id: number;
  name: string;
  /** The name in pinyin, without spaces. */
  pinyin: string;
  /** The initials of the pinyin, such as "qd" for 青岛. */
  shortName: string;
}

export interface CityGroup {
  letter: string;
  cities: City[];
}

const OTHERS = '#';

const toCity = ({ id, name, pinyin = '' }: CityRecord): City => ({
  id,
  name: removeCitySuffix(name),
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
    const initial = city.pinyin.charAt(0).toUpperCase();
    const letter = /[A-Z]/.test(initial) ? initial : OTHERS;
    groups.set(letter, [...(groups.get(letter) ?? []), city]);
  }
  return [...groups]
    .map(([letter, cities]) => ({ letter, cities }))
    .sort(
      (a, b) => Number(a.letter === OTHERS) - Number(b.letter === OTHERS) || (a.letter < b.letter ? -1 : 1),
    );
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
