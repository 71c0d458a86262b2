import type { Id } from 'app/core/id';

/** A store that is authorized to sell the brand's goods. */
export interface SpecialityStore {
  outerId?: string;
  specialShopCode?: Id;
  shopName?: string;
  /** Name of the store on the map. */
  name?: string;
  provinceName?: string;
  cityName?: string;
  countryName?: string;
  townName?: string;
  shopAddress?: string;
  address?: string;
  /** In meters; -1 if unknown. */
  distance?: number | string;
  latitude?: number | string;
  longitude?: number | string;
  doorPhoto?: string;
  customerBossTel?: string;
  username?: string;
  authAt?: number | string;
  /** Product categories that the store sells. */
  maktlList?: { matklId: string }[];
}

export interface CityRecord {
  id: number;
  name: string;
  /** Syllables separated by spaces. */
  pinyin: string;
}

export interface StoreQuery {
  cityId: Id;
  cityName?: string;
  latitude?: number | null;
  longitude?: number | null;
  nameOrAddress?: string;
  outerId?: string;
  isDetail?: 1;
}
