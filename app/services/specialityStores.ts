import { httpClient } from 'app/core/http/httpClient';
import { getNetworkDomain } from 'app/core/http/mallHost';
import { url } from 'app/core/http/url';
import { settings } from 'app/core/settings';
import type { CityRecord, SpecialityStore, StoreQuery } from 'app/domain/store';

export const getCities = () =>
  httpClient.get<CityRecord[]>(url`/api/quorvel/address/cis/getAddressByLevel`).query({ level: 2 }).list();

/** Photos of the former hosts are served by the mall now. */
function withPhoto(store: SpecialityStore): SpecialityStore {
  const previous = settings.formerPhotoHosts.find((host) => store.doorPhoto?.startsWith(`http://${host}`));
  if (!previous || !store.doorPhoto) return store;
  return { ...store, doorPhoto: store.doorPhoto.replace(`http://${previous}`, `${getNetworkDomain()}/cis`) };
}

export async function getNearbyStores(query: StoreQuery): Promise<SpecialityStore[]> {
  const { body } = await httpClient
    .get<SpecialityStore[] | undefined>(url`/api/quorvel/address/cis/getNearShop`)
    .query(query);
  return Array.isArray(body) ? body.map(withPhoto) : [];
}
