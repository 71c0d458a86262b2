import { mapApps } from './mapApps';

const shop = { latitude: 36.1, longitude: 120.4, name: '曜岑&小店#1', address: '' };
const [amap, baidu, tencent] = mapApps;

test("escapes special characters of the store's name in the URL of a map app", () => {
  expect(amap.getUri(shop, {})).toContain('&dname=曜岑%26小店%231&dev=0');
  expect(baidu.getUri(shop, {})).toContain('latlng:36.1,120.4|name:曜岑%26小店%231&mode=driving');
});

test("leaves out a map app that needs the user's position if it is unknown", () => {
  expect(tencent.getUri(shop, {})).toBeUndefined();
  expect(tencent.getUri(shop, { latitude: 36, longitude: 120 })).toContain('&fromcoord=36,120&referer=');
});

test('uses other URLs for the map apps on an iPhone', () => {
  jest.isolateModules(() => {
    jest.doMock('app/core/edition', () => ({ ...jest.requireActual('app/core/edition'), isOnIPhone: true }));
    const [amapThere, baiduThere] = (require('./mapApps') as typeof import('./mapApps')).mapApps;
    expect(amapThere.getUri(shop, {})).toMatch(/^iosamap:\/\/path\?sourceApplication=quorvel&/);
    expect(baiduThere.getUri(shop, {})).toMatch(/&src=ios\.quorvel\.shop$/);
  });
});
