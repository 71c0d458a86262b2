/*
 * Checks the store texts with numbers and numeric strings as input, and with missing or unusable
 * values.
 */
import {
  formatAuthorizedPeriod,
  formatDistance,
  formatStoreAddress,
  getStoreCategories,
  getStorePosition,
} from './storeTexts';

test.each([
  [1234, '距离1.2公里'],
  ['2000', '距离2.0公里'],
  [0, '距离0.0公里'],
  [-1, undefined],
  [undefined, undefined],
])('formatDistance of %s returns %s', (distance, text) => {
  expect(formatDistance({ distance })).toBe(text);
});

// The second row starts on a leap day: the next year has no 29 February, so the period must end on
// 28 February.
test.each([
  ['2020-03-01T00:00', '2020年03月01日至2021年03月01日'],
  ['2024-02-29T10:00', '2024年02月29日至2025年02月28日'],
])('an authorization from %s is valid for "%s"', (from, text) => {
  expect(formatAuthorizedPeriod({ authAt: new Date(from).getTime() })).toBe(text);
});

test('handles missing parts of the address, duplicate categories and an invalid position', () => {
  expect(formatStoreAddress({ provinceName: '山东省 ', cityName: '青岛市', shopAddress: ' 中山路1号' })).toBe(
    '山东省青岛市中山路1号',
  );
  expect(
    getStoreCategories({ maktlList: [{ matklId: '冰箱' }, { matklId: '冰箱' }, { matklId: '电视' }] }),
  ).toEqual(['冰箱', '电视']);
  expect(getStorePosition({ latitude: '36.1', longitude: 120 })).toEqual({ latitude: 36.1, longitude: 120 });
  // `Number('')` is 0, which would pass as a coordinate, so an empty latitude has to count as
  // missing.
  expect(getStorePosition({ latitude: '', longitude: 120 })).toBeUndefined();
});
