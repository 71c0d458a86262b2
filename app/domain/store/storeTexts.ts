import { addYear } from 'app/core/format/addYear';
import { formatDate } from 'app/core/format/date';
import type { SpecialityStore } from 'app/domain/store';

/** Distance to the store, such as "距离1.2公里"; undefined if unknown. */
export function formatDistance({ distance }: SpecialityStore): string | undefined {
  const meters = Number(distance ?? -1);
  return meters < 0 ? undefined : `距离${(meters / 1000).toFixed(1)}公里`;
}

/** Full address, from the province to the house number. */
export const formatStoreAddress = ({
  provinceName,
  cityName,
  countryName,
  townName,
  shopAddress,
}: SpecialityStore): string =>
  [provinceName, cityName, countryName, townName, shopAddress].map((part) => (part ?? '').trim()).join('');

const DATE = 'Y年M月D日';

/** Period in which the store is authorized to sell the brand's goods: one year. */
export function formatAuthorizedPeriod({ authAt }: SpecialityStore): string {
  if (!authAt) return '';
  const from = Number(authAt);
  return `${formatDate(from, DATE)}至${formatDate(addYear(from), DATE)}`;
}

/** Product categories of the store, without duplicates. */
export const getStoreCategories = ({ maktlList = [] }: SpecialityStore): string[] => [
  ...new Set(maktlList.map(({ matklId }) => matklId)),
];

/** Coordinates of the store; undefined if unknown. */
export function getStorePosition({ latitude, longitude }: SpecialityStore) {
  const position = { latitude: Number(latitude || Number.NaN), longitude: Number(longitude || Number.NaN) };
  return Number.isNaN(position.latitude + position.longitude) ? undefined : position;
}
