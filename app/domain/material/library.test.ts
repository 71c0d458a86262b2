import { getMaterialChannel } from './library';

test.each([
  ['an employee', '1', { source: 'LDAP' }],
  ["a service company's employee", '1', { source: 'LDAPFWS' }],
  ['an employee who owns a partner shop', '0', { source: 'LDAP', o2oShopId: '57' }],
  ['a customer', undefined, { source: 'MOBILE' }],
])('getMaterialChannel returns the library of %s: %j', (_, channel, extra) =>
  expect(getMaterialChannel({ extra })).toBe(channel),
);
