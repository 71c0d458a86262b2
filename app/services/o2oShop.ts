import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { SunCodeOptions } from 'app/domain/shop';

/** Creates a QR code for the shop's mini program, and resolves to the image URL. */
export const getO2OShopSunCode = (options: SunCodeOptions, query: { shopId?: Id }) =>
  httpClient.post(url`/api/quorvel/wechat/applet/wxacode/o2o`).send(options).query(query).text();

export const getO2OShopDetail = (query: { outerId: string }) =>
  httpClient.get(url`/api/quorvel/user/input-outerId`).query(query).succeeded();

export const syncO2OShopMessage = (form: object) =>
  httpClient.post(url`/api/quorvel/user/firstVerifySmsCode`).type('form').send(form).succeeded();

export const createO2OShop = (form: object) =>
  httpClient.post(url`/api/quorvel/user/o2o`).type('form').send(form).succeeded();

export const modifiedO2OShopMobile = (form: object) =>
  httpClient.post(url`/api/quorvel/user/secondVerifySmsCode`).type('form').send(form).succeeded();

/** Resolves to whether the shop shows its commissions. */
export const getShopRebateShowStatus = (query: { id: Id }) =>
  httpClient.get(url`/api/quorvel/o2o/shops/getShowCommission`).query(query).succeeded();

/** Toggles whether the shop shows its commissions. The server flips the current value. */
export const changeShopRebateShowStatus = (id: Id) =>
  httpClient.put(url`/api/quorvel/o2o/shops/setShowCommission`).query({ id }).send({ id }).succeeded();
