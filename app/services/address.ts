import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { AddressFilter, NewReceiverInfo, ReceiverInfo, Region } from 'app/domain/address';

/** Loads the regions within a region. Use 0 for the provinces. Resolves to null if the request fails. */
export const getCityList = (id: Id, query: AddressFilter = {}): Promise<Region[] | null> =>
  httpClient
    .get<Region[]>(url`/api/address/${id}/children`)
    .query(query)
    .list()
    .catch(() => null);

/** Like `getCityList`, but from the customer database (CRM), which has its own region IDs. Use 1 for the provinces. */
export const getCityListCrm = (parentId: Id, query: object = {}) =>
  httpClient
    .get<Region[]>(url`/api/quorvel/address/crm/list`)
    .query({ ...query, parentId })
    .list();

export const getReceiverInfo = (query: AddressFilter = {}) =>
  httpClient.get<ReceiverInfo[]>(url`/api/buyer/receiver-infos`).query(query).list();

/** Resolves to the ID of the new address. */
export const createReceiverInfo = (address: NewReceiverInfo) =>
  httpClient.post<Id | undefined>(url`/api/buyer/receiver-infos`).send(address).body();

export const updateReceiverInfo = (id: Id, address: NewReceiverInfo) =>
  httpClient.put(url`/api/buyer/receiver-infos/${id}`).send(address).succeeded();

export const deleteAddress = (id: Id) => httpClient.del(url`/api/buyer/receiver-infos/${id}`).succeeded();

export const setDefaultAddress = (id: Id) =>
  httpClient.put(url`/api/buyer/receiver-infos/${id}/set-default`).succeeded();
