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

export const getAddress = async (regionId: Id) =>
  (await httpClient.get<CheckedRegion>(url`/api/quorvel/address/checked/region/${regionId}`)).body;

const MALL_OWN_SHOP = 1;

/** Without an id the current shop, else the mall's own. */
export const getShopInfo = async (shopId?: Id | null) =>
  (await httpClient.get<O2OShop>(url`/api/quorvel/o2o/shops/${shopId || getShopId() || MALL_OWN_SHOP}`)).body;

export const getShopRecommendItem = async (query: object) =>
  (await httpClient.get<Paging<ItemCard>>(url`/api/quorvel/o2o/shops/item/paging`).query(query)).body;

export const trackShop = async (shopId: Id) =>
  (await httpClient.post(url`/api/track/shop/share`).send({ shopId, action: 'share' })).body;
