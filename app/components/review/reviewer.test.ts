import { getScore, handleName } from './reviewer';

test.each([
  ['true', '林晓', '匿名'],
  [true, '林晓', '匿名'],
  [undefined, '林晓', '匿名'],
  ['false', '陈先生', '陈**生'],
  ['false', 'M', 'M**M'],
  ['false', '', '**'],
])('a reviewer with anonymous %s and the name %s is shown as such', (anonymous, name, shown) => {
  expect(handleName(anonymous, name)).toBe(shown);
});

test('a score that is missing counts as the best', () => {
  expect(getScore({ express: 5, service: 4, describe: 4 })).toBe('4.3333');
  expect(getScore({ describe: 0 }, 'describe')).toBe('5.0000');
});
