import { isO2OLimited, parseSettings } from './configuration';

test.each([
  ['8', 8],
  ['0', 0],
  ['8.5', 8],
  ['', 5],
  ['many', 5],
])('the purchase limit %p means %i', (value, limit) => {
  expect(parseSettings({ 'purchase.limit.quantity': { value } })).toEqual({
    'purchase.limit.quantity': { value: limit },
  });
});

test('a broken setting leaves the search bar without a hint, and what was not answered is not touched', () => {
  expect(parseSettings({ 'app.pre.word': { value: '{oops' } })).toEqual({ 'app.pre.word': { value: {} } });
});

test('partner shops are limited only when both settings say so', () => {
  const limit = (backend: string, seller?: string) =>
    isO2OLimited({ 'o2o.limit.enable': { value: backend }, 'o2o.seller.limit.enable': { value: seller } });
  expect([limit('true', 'true'), limit('true', 'false'), limit('true')]).toEqual([true, false, false]);
});
