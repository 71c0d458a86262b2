import { getAxisMaximum, getAxisTicks, getLabeledIndexes, getSortedTimes, toPoints } from './chartScale';

const point = (value: number, time = '08:00') => ({ time, value });

test('the value axis ends 25 % above the largest value and has round labels', () => {
  expect(getAxisMaximum([point(400), point(120)])).toBe(500);
  expect(getAxisMaximum([point(0)])).toBe(1);
  expect(getAxisTicks(500)).toEqual([0, 100, 200, 300, 400, 500]);
  expect(getAxisTicks(1337)).toEqual([0, 500, 1000]);
  expect(getAxisTicks(2.5)).toEqual([0, 1, 2]);
});

test('an hour without visits counts as 0, and the time axis has the hours of both days', () => {
  const today = [
    { showTime: '00:00', subTerminal: 'ALL', pv: 5 },
    { showTime: '01:00', subTerminal: 'ALL' },
    { showTime: '01:00', subTerminal: 'PC', pv: 9 },
  ];
  const points = toPoints(today, 'ALL', 'pv');
  expect(points).toEqual([point(5, '00:00'), point(0, '01:00')]);
  expect(getSortedTimes([point(1, '00:00'), point(1, '02:00'), ...points])).toEqual([
    '00:00',
    '01:00',
    '02:00',
  ]);
});

test.each([
  [6, 6, [0, 1, 2, 3, 4, 5]],
  [7, 6, [0, 2, 4, 6]],
  [24, 9, [0, 3, 6, 9, 12, 15, 18, 21]],
  [0, 9, []],
])('getLabeledIndexes(%s, %s) returns %j', (count, maxLabels, indexes) => {
  expect(getLabeledIndexes(count, maxLabels)).toEqual(indexes);
});
