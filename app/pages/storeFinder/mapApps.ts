import { isOnIPhone } from 'app/core/edition';
import { settings } from 'app/core/settings';

export interface MappedShop {
  latitude: number;
  longitude: number;
  name: string;
  address: string;
}

interface Position {
  latitude?: number;
  longitude?: number;
}

/** Chinese text stays readable; what would end the name in an address doesn't. */
const nameIn = (name: string) => name.replace(/[%&#+?=|,;\s]/g, encodeURIComponent);

export interface MapApp {
  name: string;
  /** Missing when the app needs a position that nobody knows. */
  getUri: (shop: MappedShop, from: Position) => string | undefined;
}

const amap = isOnIPhone ? 'iosamap://path?' : 'amapuri://route/plan/?';

/** Apps that plan the way to a shop. */
export const mapApps: MapApp[] = [
  {
    name: '高德地图',
    getUri: ({ latitude, longitude, name }) =>
      `${amap}sourceApplication=quorvel&sname=我的位置&dlat=${latitude}&dlon=${longitude}&dname=${nameIn(name)}&dev=0&sourceApplication=quorvel&t=0`,
  },
  {
    name: '百度地图',
    getUri: ({ latitude, longitude, name }) =>
      `baidumap://map/direction?destination=latlng:${latitude},${longitude}|name:${nameIn(name)}&mode=driving&coord_type=bd09ll&src=${isOnIPhone ? 'ios' : 'andr'}.quorvel.shop`,
  },
  {
    name: '腾讯地图',
    getUri: ({ latitude, longitude, name }, from) =>
      from.latitude && from.longitude
        ? `qqmap://map/routeplan?type=drive&tocoord=${latitude},${longitude}&to=${nameIn(name)}&fromcoord=${from.latitude},${from.longitude}&referer=${settings.tencentMapKey}`
        : undefined,
  },
];
