import { httpClient } from 'app/core/http/httpClient';
import { getNetworkDomain } from 'app/core/http/mallHost';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import { settings } from 'app/core/settings';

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

export const getCities = async () =>
  (await httpClient.get<CityRecord[]>(url`/api/quorvel/address/cis/getAddressByLevel`).query({ level: 2 }))
    .body;

/** Photos of the former hosts are served by the mall now. */
function withPhoto(store: SpecialityStore): SpecialityStore {
  const former = settings.formerPhotoHosts.find((host) => store.doorPhoto?.startsWith(`http://${host}`));
  if (!former || !store.doorPhoto) return store;
  return { ...store, doorPhoto: store.doorPhoto.replace(`http://${former}`, `${getNetworkDomain()}/cis`) };
}

export async function getNearbyStores(query: StoreQuery): Promise<SpecialityStore[]> {
  const { body } = await httpClient
    .get<SpecialityStore[] | undefined>(url`/api/quorvel/address/cis/getNearShop`)
    .query(query);
  return Array.isArray(body) ? body.map(withPhoto) : [];
}
