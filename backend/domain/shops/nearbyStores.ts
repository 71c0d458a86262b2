/*
 * Makes up one store for each district and searches among them. Nothing is stored: the address and
 * position come from numbers seeded with the district's ID, so repeated searches find the same
 * stores. `findNearbyStores` turns the query into districts, creates their stores, filters them
 * and sorts them by distance.
 */
import type { SpecialityStore, StoreQuery } from 'app/domain/store';
import { getStorefrontUrl } from '../../images/imageUrls';
import { getChildRegions, getRegionPath } from '../regions';
import { seededNumber } from '../seededRandom';

const ROADS = ['中山路', '人民路', '建设路', '解放路', '长江路'];
const METERS_PER_DEGREE = 111_000;
/** The center of Qingdao. For simplicity, the stores of all other cities are placed there too. */
const CITY_CENTER = { latitude: 36.067, longitude: 120.383 };

/**
 * Each random value has a seed prefix of its own, because equal seeds would tie the values
 * together. Offsets of up to 0.06 degrees keep the store within about 6.7 km north or south of the
 * center.
 */
function createStore(districtId: number): SpecialityStore {
  const [province, city, district = city] = getRegionPath(districtId);
  const shopName = `曜岑专卖店（${district.name}店）`;
  const road = ROADS[seededNumber(`road ${districtId}`, 0, ROADS.length - 1)];
  const shopAddress = `${road}${seededNumber(`number ${districtId}`, 1, 300)}号`;
  return {
    outerId: `ZM${districtId}`,
    specialShopCode: `S${districtId}`,
    shopName,
    name: shopName,
    provinceName: province.name,
    cityName: city.name,
    countryName: district.name,
    townName: '',
    shopAddress,
    address: [province, city, district].map(({ name }) => name).join('') + shopAddress,
    latitude: CITY_CENTER.latitude + seededNumber(`north ${districtId}`, -60, 60) / 1000,
    longitude: CITY_CENTER.longitude + seededNumber(`east ${districtId}`, -60, 60) / 1000,
    doorPhoto: getStorefrontUrl(shopName),
    customerBossTel: `139${String(districtId).padStart(8, '0')}`,
    username: `0532-${districtId}`,
    authAt: Date.parse('2026-09-01T10:00:00+08:00'),
    maktlList: [{ matklId: '冰箱' }, { matklId: '洗衣机' }, { matklId: '空调' }],
  };
}

function getDistance({ latitude, longitude }: StoreQuery, store: SpecialityStore): number {
  // Without a position each store gets -1, and the stable sort then leaves them in the order of
  // the districts.
  if (!latitude || !longitude) return -1;
  const north = Number(store.latitude) - latitude;
  // Degrees of longitude shrink towards the poles: at latitude 36 the factor is about 0.81, so one
  // degree measures some 90 km.
  const east = (Number(store.longitude) - longitude) * Math.cos((latitude * Math.PI) / 180);
  return Math.round(Math.hypot(north, east) * METERS_PER_DEGREE);
}

/** Finds the stores of a city or district, nearest first. */
export function findNearbyStores(query: StoreQuery): SpecialityStore[] {
  const cityId = Number(query.cityId);
  // A path of three levels is a district, which is searched alone; a city is replaced by its
  // districts.
  const districts = getRegionPath(cityId).length < 3 ? getChildRegions(cityId).map(({ id }) => id) : [cityId];
  const { nameOrAddress = '', outerId } = query;
  return districts
    .map(createStore)
    .filter(({ shopName, address }) => `${shopName}${address}`.includes(nameOrAddress))
    .filter((store) => !outerId || store.outerId === outerId)
    .map((store) => ({ ...store, distance: getDistance(query, store) }))
    .sort((a, b) => Number(a.distance) - Number(b.distance));
}
