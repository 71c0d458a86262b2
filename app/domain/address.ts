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
  /** A landline number. */
  phone: string;
  province: string;
  provinceId: Id;
  city: string;
  cityId: Id;
  region: string;
  regionId: Id;
  /** Some regions have no streets. */
  street: string;
  streetId: Id;
  detail: string;
  postcode: string;
  isDefault: boolean;
  updatedAt: number;
}

export type NewReceiverInfo = Omit<ReceiverInfo, 'id' | 'updatedAt'>;

/** A region as it is chosen, level by level. */
export type Area = Pick<
  ReceiverInfo,
  'province' | 'provinceId' | 'city' | 'cityId' | 'region' | 'regionId' | 'street' | 'streetId'
>;

/** The addresses that a partner shop delivers to. */
export interface AddressFilter {
  filterShopId?: Id;
}

export interface Region {
  id: Id;
  name: string;
  /** 1 province, 2 city, 3 district, 4 street */
  level: number;
}

/** The region that an id stands for; a field that is null makes it unusable. */
export interface CheckedRegion {
  provinceId: number | null;
  provinceName: string | null;
  cityId: number | null;
  cityName: string | null;
  regionId: number | null;
  regionName: string | null;
}
