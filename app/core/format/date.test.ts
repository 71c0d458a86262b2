import { formatDate } from './date';

const morning = new Date(2020, 2, 1, 9, 5, 7).getTime();

test.each([
  [undefined, '2020-03-01 09:05:07'],
  ['YYYY-MM-DD HH:mm:ss', '2020-03-01 09:05:07'],
  ['M.D h:m:s', '03.01 09:05:07'],
  ['Y年M月D日', '2020年03月01日'],
])('%s gives %s', (pattern, text) => {
  expect(formatDate(morning, pattern)).toBe(text);
});

test('a missing or broken time gives no text', () => {
  expect([null, undefined, '', 'soon'].map((time) => formatDate(time))).toEqual(['', '', '', '']);
});

test.each([String(morning), '2020-03-01 09:05:07'])('%s is a time', (text) => {
  expect(formatDate(text)).toBe('2020-03-01 09:05:07');
});
