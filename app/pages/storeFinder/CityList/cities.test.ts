import { findCities, groupCities } from './cities';

const groups = groupCities([
  { id: 1, name: '青岛市', pinyin: 'qing dao' },
  { id: 2, name: '北京市', pinyin: 'bei jing' },
  { id: 3, name: '市中市', pinyin: '' },
  { id: 4, name: '秦皇岛市', pinyin: 'qin huang dao' },
]);

test('groupCities sorts cities by the first letter of their pinyin, and puts those without pinyin under "#"', () => {
  expect(groups.map(({ letter, cities }) => [letter, ...cities.map(({ name }) => name)])).toEqual([
    ['B', '北京'],
    ['Q', '青岛', '秦皇岛'],
    ['#', '市中'],
  ]);
});

test.each([
  ['北', ['北京']],
  ['bj', ['北京']],
  ['qin', ['青岛', '秦皇岛']],
  ['qhd', ['秦皇岛']],
  ['京', []],
  ['', []],
])('searching for "%s" finds %j', (typed, names) => {
  expect(findCities(groups, typed).map(({ name }) => name)).toEqual(names);
});
