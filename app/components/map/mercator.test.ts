import { getVisibleTiles, TILE_SIZE, toCoordinates, toPoint } from './mercator';

const QINGDAO = { latitude: 36.07, longitude: 120.38 };

test('toCoordinates reverses toPoint', () => {
  const { latitude, longitude } = toCoordinates(toPoint(QINGDAO, 12), 12);
  expect([latitude, longitude]).toEqual([expect.closeTo(36.07), expect.closeTo(120.38)]);
  expect(toPoint({ latitude: 0, longitude: 0 }, 0)).toEqual({ x: TILE_SIZE / 2, y: TILE_SIZE / 2 });
});

test('the tiles cover the whole view', () => {
  const middle = toPoint(QINGDAO, 12);
  const tiles = getVisibleTiles(middle, { width: 390, height: 400 }, 12);
  const lefts = tiles.map(({ left }) => left);
  const tops = tiles.map(({ top }) => top);
  expect(Math.min(...lefts)).toBeLessThanOrEqual(0);
  expect(Math.max(...lefts) + TILE_SIZE).toBeGreaterThanOrEqual(390);
  expect(Math.min(...tops)).toBeLessThanOrEqual(0);
  expect(Math.max(...tops) + TILE_SIZE).toBeGreaterThanOrEqual(400);
});
