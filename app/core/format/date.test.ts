import { formatDate } from './date';

const morning = new Date(2020, 2, 1, 9, 5, 7).getTime();

test.each([
  [undefined, '2020-03-01 09:05:07'],
  ['YYYY-MM-DD HH:mm:ss', '2020-03-01 09:05:07'],
  ['M.D h:m:s', '03.01 09:05:07'],
  ['Y年M月D日', '2020年03月01日'],
])('formatDate with the pattern %p returns %p', (pattern, text) => {
  expect(formatDate(morning, pattern)).toBe(text);
});

test.each([
  ['2020-03-01 09:05:07', '2020-03-01 09:05:07'],
  ['2020/3/1 9:05', '2020-03-01 09:05:00'],
  ['2020/03/01', '2020-03-01 00:00:00'],
  [new Date(morning).toISOString(), '2020-03-01 09:05:07'],
  [String(morning), '2020-03-01 09:05:07'],
  ['soon', ''],
  ['', ''],
  [undefined, ''],
])('formatDate turns the time %p into %p', (time, text) => {
  expect(formatDate(time)).toBe(text);
});
