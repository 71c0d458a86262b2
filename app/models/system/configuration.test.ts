import { isO2OLimited, parseSettings } from './configuration';

test.each([
  ['8', 8],
  ['0', 0],
  ['8.5', 8],
  ['', 5],
  ['many', 5],
])('the setting %j means a purchase limit of %i', (value, expected) => {
  expect(parseSettings({ 'purchase.limit.quantity': { value } })).toEqual({
    'purchase.limit.quantity': { value: expected },
  });
});

test('parseSettings replaces invalid JSON with an empty hint, and returns only settings that are in the response', () => {
  expect(parseSettings({ 'app.pre.word': { value: '{oops' } })).toEqual({ 'app.pre.word': { value: {} } });
});

test("owners of partner shops can't order only if both settings are enabled", () => {
  const expected = (general: string, seller?: string) =>
    isO2OLimited({ 'o2o.limit.enable': { value: general }, 'o2o.seller.limit.enable': { value: seller } });
  expect([expected('true', 'true'), expected('true', 'false'), expected('true')]).toEqual([
    true,
    false,
    false,
  ]);
});
