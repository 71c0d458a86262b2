import { placeAt, pointAt, TILE, tilesAround } from './mercator';

const QINGDAO = { latitude: 36.07, longitude: 120.38 };

test('a place on the map is found again', () => {
  const { latitude, longitude } = placeAt(pointAt(QINGDAO, 12), 12);
  expect([latitude, longitude]).toEqual([expect.closeTo(36.07), expect.closeTo(120.38)]);
  expect(pointAt({ latitude: 0, longitude: 0 }, 0)).toEqual({ x: TILE / 2, y: TILE / 2 });
});

test('the tiles cover the whole view', () => {
  const middle = pointAt(QINGDAO, 12);
  const tiles = tilesAround(middle, { width: 390, height: 400 }, 12);
  const lefts = tiles.map(({ left }) => left);
  const tops = tiles.map(({ top }) => top);
  expect(Math.min(...lefts)).toBeLessThanOrEqual(0);
  expect(Math.max(...lefts) + TILE).toBeGreaterThanOrEqual(390);
  expect(Math.min(...tops)).toBeLessThanOrEqual(0);
  expect(Math.max(...tops) + TILE).toBeGreaterThanOrEqual(400);
});
