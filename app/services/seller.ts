import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { Bank, O2OShopAgreement } from 'app/domain/merchant';

/** How many notices below a menu the shop's owner hasn't read. */
export const getUnreadNoticeNum = (menuId: Id) =>
  httpClient.get<number>(url`/api/quorvel/article/menu/count/unread/o2o`).query({ menuId }).number();

/** The banks that pay merchants. */
export const getBankList = () => httpClient.get<Bank[]>(url`/api/quorvel/o2o/customer/bank/list`).list();

/** What the owners of partner shops agree to. */
export const getO2OProtocol = () =>
  httpClient.get<O2OShopAgreement>(url`/api/quorvel/o2o/shop/agreements/current`).body();

export const agreeO2OProtocol = (agreementId: Id) =>
  httpClient.put(url`/api/quorvel/o2o/shop/agreements/confirm`).query({ agreementId }).succeeded();

/** Renews what lets the shop sell, for a year. */
export const submitContract = (id: Id) =>
  httpClient.put(url`/api/quorvel/o2o/shops/renewal`).query({ id }).succeeded();
