import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { Bank, O2OShopAgreement } from 'app/domain/merchant';

/** Number of unread notices in a menu and its submenus. */
export const getUnreadNoticeNum = (menuId: Id) =>
  httpClient.get<number>(url`/api/quorvel/article/menu/count/unread/o2o`).query({ menuId }).number();

/** Banks that a partner shop can receive payments with. */
export const getBankList = () => httpClient.get<Bank[]>(url`/api/quorvel/o2o/customer/bank/list`).list();

/** The agreement that owners of partner shops must accept. */
export const getO2OProtocol = () =>
  httpClient.get<O2OShopAgreement>(url`/api/quorvel/o2o/shop/agreements/current`).body();

export const agreeO2OProtocol = (agreementId: Id) =>
  httpClient.put(url`/api/quorvel/o2o/shop/agreements/confirm`).query({ agreementId }).succeeded();

/** Renews the shop's authorization to sell for another year. */
export const submitContract = (id: Id) =>
  httpClient.put(url`/api/quorvel/o2o/shops/renewal`).query({ id }).succeeded();
