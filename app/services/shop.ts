import { httpClient } from 'app/core/http/httpClient';
import { getShopId } from 'app/core/http/shopId';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { Paging } from './catalogRecords';
import type { ItemCard } from './search';

/** The region that an id stands for; a field that is null makes it unusable. */
export interface CheckedRegion {
  provinceId: number | null;
  provinceName: string | null;
  cityId: number | null;
  cityName: string | null;
  regionId: number | null;
  regionName: string | null;
}

/** An online exclusive store. */
export interface O2OShop {
  id: number;
  name: string;
  logo: string;
  backImage: string;
  address: string;
  servicePhone: string;
  /** The shop's code in the sales network. */
  outerId: string;
  /** -1 or -2: the shop does not exist. */
  status: number;
  /** JSON text of share and search settings. */
  extraJson: string;
  seller: string;
  username: string;
  authAt: number;
  authStatus: boolean;
  authShow: boolean;
}

/** The signboards that a shop may show. */
export interface O2OShopDefault {
  /** The present one. */
  logo: string;
  logoURLs: string[];
}

/** How a merchant is paid and invoiced, and what became of checking it. */
export interface O2OCustomerDetail {
  type?: number | string;
  status?: number | string;
  cpcnStatus?: number | string;
  payInfoMap?: Record<string, unknown>;
  invoiceInfoMap?: Record<string, unknown>;
  cpcnInfoMap?: Record<string, unknown>;
}

export const getAddress = (regionId: Id) =>
  httpClient.get<CheckedRegion>(url`/api/quorvel/address/checked/region/${regionId}`).body();

const MALL_OWN_SHOP = 1;

/** Without an id the current shop, else the mall's own. */
export const getShopInfo = (shopId?: Id | null) =>
  httpClient.get<O2OShop>(url`/api/quorvel/o2o/shops/${shopId || getShopId() || MALL_OWN_SHOP}`).body();

export const getShopRecommendItem = (query: object) =>
  httpClient.get<Paging<ItemCard>>(url`/api/quorvel/o2o/shops/item/paging`).query(query).body();

export const trackShop = (shopId: Id) =>
  httpClient.post(url`/api/track/shop/share`).send({ shopId, action: 'share' }).body();

export const getShopInfo2 = (id: Id) =>
  httpClient.get<O2OShop>(url`/api/quorvel/o2o/customer/detail`).query({ id }).body();

/** The merchant as a customer of the maker. */
export const getO2OShopInfo = (shopId: Id) =>
  httpClient.get<Record<string, unknown>>(url`/api/quorvel/o2o/customer/${shopId}`).body();

export const getO2OShopDetailInfo = (shopId: Id) =>
  httpClient.get<O2OCustomerDetail>(url`/api/quorvel/o2o/customer/detail/${shopId}`).body();

export const getO2OShopDefault = (shopId: Id) =>
  httpClient.get<O2OShopDefault>(url`/api/quorvel/o2o/shops/getDefault`).query({ shopId }).body();

export const updateO2OShop = (shop: Partial<O2OShop>) =>
  httpClient.put(url`/api/quorvel/o2o/shops`).send(shop).body();

export interface FinanceUpdate {
  type: number | string;
  shopId: Id;
  data: object;
}

export const updateO2OShopFinance = ({ type, shopId, data }: FinanceUpdate) =>
  httpClient.put(url`/api/quorvel/o2o/customer/confirm`).query({ type, shopId }).send(data).body();

export const updateO2OShopRelativeInfo = (detail: O2OCustomerDetail) =>
  httpClient.put(url`/api/quorvel/o2o/customer/detail/confirm`).send(detail).body();
