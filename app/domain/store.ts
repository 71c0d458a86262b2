import type { Id } from 'app/core/id';

/** A store that may sell the maker's goods. */
export interface SpecialityStore {
  outerId?: string;
  specialShopCode?: Id;
  shopName?: string;
  /** Its name on maps. */
  name?: string;
  provinceName?: string;
  cityName?: string;
  countryName?: string;
  townName?: string;
  shopAddress?: string;
  address?: string;
  /** In metres; -1 when it isn't known. */
  distance?: number | string;
  latitude?: number | string;
  longitude?: number | string;
  doorPhoto?: string;
  customerBossTel?: string;
  username?: string;
  authAt?: number | string;
  maktlList?: { matklId: string }[];
}

export interface CityRecord {
  id: number;
  name: string;
  /** Syllables apart. */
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
