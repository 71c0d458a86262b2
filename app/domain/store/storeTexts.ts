import { formatDate } from 'app/core/format/date';
import type { SpecialityStore } from 'app/domain/store';

/** "距离1.2公里"; nothing when it isn't known. */
export function formatDistance({ distance }: SpecialityStore): string | undefined {
  const metres = Number(distance ?? -1);
  return metres < 0 ? undefined : `距离${(metres / 1000).toFixed(1)}公里`;
}

/** The whole address, from the province to the house. */
export const formatStoreAddress = ({
  provinceName,
  cityName,
  countryName,
  townName,
  shopAddress,
}: SpecialityStore): string =>
  [provinceName, cityName, countryName, townName, shopAddress].map((part) => (part ?? '').trim()).join('');

const DATE = 'Y年M月D日';

/** From when to when a store may sell the maker's goods: a year. */
export function formatAuthorizedPeriod({ authAt }: SpecialityStore): string {
  if (!authAt) return '';
  const from = new Date(Number(authAt));
  const until = new Date(from);
  until.setFullYear(from.getFullYear() + 1);
  // 29 February has no next year.
  if (until.getMonth() !== from.getMonth()) until.setDate(0);
  return `${formatDate(from, DATE)}至${formatDate(until, DATE)}`;
}

/** What the store sells, each once. */
export const getStoreCategories = ({ maktlList = [] }: SpecialityStore): string[] => [
  ...new Set(maktlList.map(({ matklId }) => matklId)),
];

/** Where the store stands; nothing when that isn't known. */
export function getStorePosition({ latitude, longitude }: SpecialityStore) {
  const position = { latitude: Number(latitude || Number.NaN), longitude: Number(longitude || Number.NaN) };
  return Number.isNaN(position.latitude + position.longitude) ? undefined : position;
}
