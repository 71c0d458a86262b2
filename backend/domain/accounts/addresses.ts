/*
 * Builds the initial addresses and looks addresses up by their owner. `createAddresses` expands
 * short seeds into full records, with the province and city derived from the region ID. The other
 * functions work on the array that the caller passes and hand out its own objects, not copies, so
 * changing a found address changes the stored one. Both the search by ID and the change of the
 * default go through `getAddresses`, which confines them to one person.
 */
import { HttpError } from '../../httpError';
import { getRegionPath } from '../regions';
import { HOUR } from '../seededRandom';

/** A delivery address, in the format of the API. */
export interface Address {
  id: number;
  personId: number;
  receiveUserName: string;
  mobile: string;
  phone: string;
  province: string;
  provinceId: number;
  city: string;
  cityId: number;
  region: string;
  regionId: number;
  street: string;
  streetId: number | '';
  detail: string;
  postcode: string;
  isDefault: boolean;
  updatedAt: number;
}

type SeedAddress = Pick<
  Address,
  'personId' | 'receiveUserName' | 'mobile' | 'regionId' | 'detail' | 'isDefault'
>;

const SEED_ADDRESSES: SeedAddress[] = [
  {
    personId: 1001,
    receiveUserName: '林小满',
    mobile: '13800000001',
    regionId: 370202,
    detail: '香港中路 61 号阳光大厦 12 层 1203 室',
    isDefault: false,
  },
  {
    personId: 1001,
    receiveUserName: '林建国',
    mobile: '13912345678',
    regionId: 370212,
    detail: '松岭路 99 号海韵花园 3 号楼 2 单元 501',
    isDefault: true,
  },
  {
    personId: 1002,
    receiveUserName: '周明远',
    mobile: '13800000002',
    regionId: 310115,
    detail: '世纪大道 100 号',
    isDefault: true,
  },
];

/**
 * IDs count up from 501 in seed order, and each address is an hour older than the one before it:
 * the third has ID 503 and was updated two hours before `now`.
 */
export const createAddresses = (now: number): Address[] =>
  SEED_ADDRESSES.map((seed, index) => {
    const [province, city, region] = getRegionPath(seed.regionId);
    return {
      id: 501 + index,
      phone: '',
      province: province.name,
      provinceId: province.id,
      city: city.name,
      cityId: city.id,
      region: region.name,
      street: '',
      streetId: '',
      postcode: '',
      updatedAt: now - index * HOUR,
      ...seed,
    };
  });

export const getAddresses = (addresses: Address[], personId: number) =>
  addresses.filter((address) => address.personId === personId);

export function findAddress(addresses: Address[], personId: number, id: number): Address {
  // Searches only this person's addresses, so the ID of somebody else's address gives the same 404
  // as an unknown one.
  const address = getAddresses(addresses, personId).find((one) => one.id === id);
  if (!address) throw new HttpError(404, '收货地址不存在');
  return address;
}

/** Makes this the user's default address, instead of the previous one. */
export function setDefaultAddress(addresses: Address[], selected: Address) {
  // Compares objects, not IDs: `selected` must be an element of `addresses`. With a copy, the
  // person would end up without a default address.
  for (const address of getAddresses(addresses, selected.personId)) address.isDefault = address === selected;
}
