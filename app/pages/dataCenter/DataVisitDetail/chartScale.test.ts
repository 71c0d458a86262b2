import { highestOf, labelledPlaces, ticksUpTo } from './chartScale';

const point = (pv: number) => ({ showTime: '08:00', subTerminal: 'ALL', pv, uv: 1 });

test('the axis leaves a quarter of room above the largest value', () => {
  expect(highestOf([point(400), point(120)], 'pv')).toBe(500);
  expect(highestOf([point(0)], 'pv')).toBe(1);
  expect(ticksUpTo(500)).toEqual([0, 100, 200, 300, 400, 500]);
  expect(ticksUpTo(1337)).toEqual([0, 500, 1000]);
  expect(ticksUpTo(2.5)).toEqual([0, 1, 2]);
});

test.each([
  [6, 6, [0, 1, 2, 3, 4, 5]],
  [7, 6, [0, 2, 4, 6]],
  [24, 9, [0, 3, 6, 9, 12, 15, 18, 21]],
  [0, 9, []],
])('%s points with room for %s labels', (count, most, places) => {
  expect(labelledPlaces(count, most)).toEqual(places);
});
