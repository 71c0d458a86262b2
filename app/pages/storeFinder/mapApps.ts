import { isOnIPhone } from 'app/core/edition';
import { settings } from 'app/core/settings';

export interface MapDestination {
  latitude: number;
  longitude: number;
  name: string;
  address: string;
}

interface Position {
  latitude?: number;
  longitude?: number;
}

/** Escapes only the characters that would end the name within a URL, so that Chinese names stay readable. */
const escapeName = (name: string) => name.replace(/[%&#+?=|,;\s]/g, encodeURIComponent);

export interface MapApp {
  name: string;
  /** Returns undefined if the app needs the user's position but it is unknown. */
  getUri: (shop: MapDestination, from: Position) => string | undefined;
}

const amap = isOnIPhone ? 'iosamap://path?' : 'amapuri://route/plan/?';

/** Map apps that can show the route to a store. */
export const mapApps: MapApp[] = [
  {
    name: '高德地图',
    getUri: ({ latitude, longitude, name }) =>
      `${amap}sourceApplication=quorvel&sname=我的位置&dlat=${latitude}&dlon=${longitude}&dname=${escapeName(name)}&dev=0&sourceApplication=quorvel&t=0`,
  },
  {
    name: '百度地图',
    getUri: ({ latitude, longitude, name }) =>
      `baidumap://map/direction?destination=latlng:${latitude},${longitude}|name:${escapeName(name)}&mode=driving&coord_type=bd09ll&src=${isOnIPhone ? 'ios' : 'andr'}.quorvel.shop`,
  },
  {
    name: '腾讯地图',
    getUri: ({ latitude, longitude, name }, from) =>
      from.latitude && from.longitude
        ? `qqmap://map/routeplan?type=drive&tocoord=${latitude},${longitude}&to=${escapeName(name)}&fromcoord=${from.latitude},${from.longitude}&referer=${settings.tencentMapKey}`
        : undefined,
  },
];
