import { getNetworkDomain } from 'app/core/http/baseUrl';
import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import { settings } from 'app/core/settings';
import type { CityRecord, SpecialityStore, StoreQuery } from 'app/domain/store';

export const getCities = () =>
  httpClient.get<CityRecord[]>(url`/api/quorvel/address/cis/getAddressByLevel`).query({ level: 2 }).list();

/** Some photo URLs still have the host of an old server, so load these photos from the current one. */
function withPhoto(store: SpecialityStore): SpecialityStore {
  const oldHost = settings.formerPhotoHosts.find((host) => store.doorPhoto?.startsWith(`http://${host}`));
  if (!oldHost || !store.doorPhoto) return store;
  return { ...store, doorPhoto: store.doorPhoto.replace(`http://${oldHost}`, `${getNetworkDomain()}/cis`) };
}

export async function getNearbyStores(query: StoreQuery): Promise<SpecialityStore[]> {
  const { body } = await httpClient
    .get<SpecialityStore[] | undefined>(url`/api/quorvel/address/cis/getNearShop`)
    .query(query);
  return Array.isArray(body) ? body.map(withPhoto) : [];
}
