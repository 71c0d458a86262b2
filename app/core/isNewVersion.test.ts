import { isNewVersion } from './isNewVersion';

test.each([
  ['5.2', '5.2.0', false],
  ['5.2.9', '5.10', true],
  ['5.3.0', '5.2.9', false],
  ['5.2.9', '5.3', true],
  ['5.2.9.1', '5.2.9.5', false],
])('isNewVersion(%j, %j) returns %j', (installed, candidate, newer) => {
  expect(isNewVersion(installed, candidate)).toBe(newer);
});
