import { httpClient } from 'app/core/http/httpClient';
import { getShopId } from 'app/core/http/shopId';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { CheckedRegion } from 'app/domain/address';
import type { ItemCard } from 'app/domain/item';
import type { MerchantUpdate, MerchantUpdateResult, O2OCustomerDetail } from 'app/domain/merchant';
import type { Paging } from 'app/domain/paging';
import type { FinanceUpdate, O2OShop, O2OShopDefault } from 'app/domain/shop';

export const getAddress = (regionId: Id) =>
  httpClient.get<CheckedRegion | undefined>(url`/api/quorvel/address/checked/region/${regionId}`).body();

const OFFICIAL_SHOP_ID = 1;

/** Loads a partner shop. By default, loads the shop that the user is in, or the official shop. */
export const getShopInfo = (shopId?: Id | null) =>
  httpClient.get<O2OShop>(url`/api/quorvel/o2o/shops/${shopId || getShopId() || OFFICIAL_SHOP_ID}`).body();

export const getShopRecommendItem = (query: object) =>
  httpClient.get<Paging<ItemCard>>(url`/api/quorvel/o2o/shops/item/paging`).query(query).page();

export const trackShop = (shopId: Id) =>
  httpClient.post(url`/api/track/shop/share`).send({ shopId, action: 'share' }).succeeded();

/** Like `getShopInfo`, but from another endpoint. No screen uses it at the moment. */
export const getShopInfo2 = (id: Id) =>
  httpClient.get<O2OShop>(url`/api/quorvel/o2o/customer/detail`).query({ id }).body();

/** Business data of the shop's owner. */
export const getO2OShopInfo = (shopId: Id) =>
  httpClient.get<Record<string, unknown>>(url`/api/quorvel/o2o/customer/${shopId}`).body();

/** Payment and invoice data of a partner shop, with its review status. */
export const getO2OShopDetailInfo = (shopId: Id) =>
  httpClient.get<O2OCustomerDetail>(url`/api/quorvel/o2o/customer/detail/${shopId}`).body();

/** The banner images that a partner shop can choose from. */
export const getO2OShopDefault = (shopId: Id) =>
  httpClient.get<O2OShopDefault>(url`/api/quorvel/o2o/shops/getDefault`).query({ shopId }).body();

export const updateO2OShop = (shop: Partial<O2OShop>) =>
  httpClient.put(url`/api/quorvel/o2o/shops`).send(shop).succeeded();

export const updateO2OShopFinance = ({ type, shopId, data }: FinanceUpdate) =>
  httpClient.put(url`/api/quorvel/o2o/customer/confirm`).query({ type, shopId }).send(data).succeeded();

export const updateO2OShopRelativeInfo = (update: MerchantUpdate) =>
  httpClient.put<MerchantUpdateResult>(url`/api/quorvel/o2o/customer/detail/confirm`).send(update).body();
