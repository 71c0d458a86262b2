import type { Id } from 'app/core/id';

export interface RegionNames {
  provinceId?: number;
  provinceName?: string;
  cityId?: number;
  cityName?: string;
  regionId?: number;
  regionName?: string;
}

/** A delivery address of the user. */
export interface ReceiverInfo {
  id: Id;
  receiveUserName: string;
  mobile: string;
  /** Landline number. */
  phone: string;
  province: string;
  provinceId: Id;
  city: string;
  cityId: Id;
  region: string;
  regionId: Id;
  /** Fourth level of the region; some districts have no streets. */
  street: string;
  streetId: Id;
  detail: string;
  postcode: string;
  isDefault: boolean;
  updatedAt: number;
}

export type NewReceiverInfo = Omit<ReceiverInfo, 'id' | 'updatedAt'>;

/** The region of an address, as the user selects it level by level. `region` is the district. */
export type Area = Pick<
  ReceiverInfo,
  'province' | 'provinceId' | 'city' | 'cityId' | 'region' | 'regionId' | 'street' | 'streetId'
>;

/** If `filterShopId` is set, the server returns only what this partner shop delivers to. */
export interface AddressFilter {
  filterShopId?: Id;
}

export interface Region {
  id: Id;
  name: string;
  /** 1: province, 2: city, 3: district, 4: street */
  level: number;
}

/**
 * Province, city and district that belong to a region ID. If one of them is null, the app uses the default region
 * instead.
 */
export interface CheckedRegion {
  provinceId: number | null;
  provinceName: string | null;
  cityId: number | null;
  cityName: string | null;
  regionId: number | null;
  regionName: string | null;
}
