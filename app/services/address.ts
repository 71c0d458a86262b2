import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { AddressFilter, NewReceiverInfo, ReceiverInfo, Region } from 'app/domain/address';

/** The regions below one; the provinces lie under 0. Nothing when they can't be had. */
export const getCityList = (id: Id, query: AddressFilter = {}): Promise<Region[] | null> =>
  httpClient
    .get<Region[]>(url`/api/address/${id}/children`)
    .query(query)
    .list()
    .catch(() => null);

/** The regions as the customer-relation system has them; the provinces lie under 1. */
export const getCityListCrm = (parentId: Id, query: object = {}) =>
  httpClient
    .get<Region[]>(url`/api/quorvel/address/crm/list`)
    .query({ ...query, parentId })
    .list();

export const getReceiverInfo = (query: AddressFilter = {}) =>
  httpClient.get<ReceiverInfo[]>(url`/api/buyer/receiver-infos`).query(query).list();

/** Answers the new address's id. */
export const createReceiverInfo = (address: NewReceiverInfo) =>
  httpClient.post<Id | undefined>(url`/api/buyer/receiver-infos`).send(address).body();

export const updateReceiverInfo = (id: Id, address: NewReceiverInfo) =>
  httpClient.put(url`/api/buyer/receiver-infos/${id}`).send(address).succeeded();

export const deleteAddress = (id: Id) => httpClient.del(url`/api/buyer/receiver-infos/${id}`).succeeded();

export const setDefaultAddress = (id: Id) =>
  httpClient.put(url`/api/buyer/receiver-infos/${id}/set-default`).succeeded();
