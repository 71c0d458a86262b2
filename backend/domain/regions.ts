import { HttpError } from '../httpError';
import { DIVISIONS } from './regions.generated';

export interface Region {
  id: number;
  name: string;
  /** 1 province, 2 city, 3 district, 4 street. */
  level: number;
  parentId: number;
  pinyin?: string;
}

const DEFAULT_REGION = 370202;

const getRegionLevel = (id: number) => (id > 999999 ? 4 : id % 10000 === 0 ? 1 : id % 100 === 0 ? 2 : 3);

const PARENTS = [
  () => 0,
  (id: number) => Math.floor(id / 10000) * 10000,
  (id: number) => Math.floor(id / 100) * 100,
  (id: number) => Math.floor(id / 1000),
];

const REGIONS = new Map(
  [...DIVISIONS.matchAll(/(\d+)([^\s\d]+)(?: ([a-z ]+))?/g)].map(
    ([, digits, name, pinyin]): [number, Region] => {
      const id = Number(digits);
      const level = getRegionLevel(id);
      return [id, { id, name, level, parentId: PARENTS[level - 1](id), pinyin }];
    },
  ),
);

export const getChildRegions = (parentId: number) =>
  [...REGIONS.values()].filter((region) => region.parentId === parentId);

export const getRegionsOfLevel = (level: number) =>
  [...REGIONS.values()].filter((region) => region.level === level);

/** Returns the region after its parents, from the province downwards. */
export function getRegionPath(id: number): Region[] {
  const region = REGIONS.get(id);
  if (!region) return [];
  return [...getRegionPath(region.parentId), region];
}

/** Returns the path of the region that prices and stock depend on. The default is a district of Qingdao. */
export function getDeliveryRegion(id: number | undefined): Region[] {
  const path = getRegionPath(id ?? DEFAULT_REGION);
  if (!path.length) throw new HttpError(400, `no region has the addressId ${id}`);
  return path;
}
