import { amountFormat, formatPrice, formatPriceShort, yuanToFen } from './money';

test.each([
  [1234567, '12,345.67', '12,345'],
  [100000, '1,000.00', '1,000'],
  [99999, '999.99', '999'],
  [-125, '-1.25', '-1'],
  [-5, '-0.05', '-0'],
  [150.5, '1.50', '1'],
  [0.29 * 100, '0.29', '0'],
  ['1990', '19.90', '19'],
  [null, '0.00', '0'],
  ['abc', '0.00', '0'],
  [1 / 0, '0.00', '0'],
])('formats %p fen as %s yuan', (fen, text, withoutDecimals) => {
  expect(amountFormat(fen)).toBe(text);
  expect(amountFormat(fen, false)).toBe(withoutDecimals);
});

test('formatPrice omits thousands separators', () => {
  expect(formatPrice(1234567)).toBe('12345.67');
});

test('formatPriceShort omits trailing zeros', () => {
  expect([2000, 1990, 1999].map(formatPriceShort)).toEqual(['20', '19.9', '19.99']);
});

test.each([
  ['19.99', 1999],
  [' 12. ', 1200],
  [1.15, 115],
  ['0', 0],
  ['1.234', undefined],
  ['-1', undefined],
  ['1e3', undefined],
  ['', undefined],
  [undefined, undefined],
])('yuanToFen(%p) returns %p', (yuan, fen) => {
  expect(yuanToFen(yuan)).toBe(fen);
});
