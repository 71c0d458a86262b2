import { getMaterialChannel } from './library';

test.each([
  ["an employee's", { source: 'LDAP' }, '1'],
  ["a service company's", { source: 'LDAPFWS' }, '1'],
  ["a shop owner's, who is an employee too", { source: 'LDAP', o2oShopId: '57' }, '0'],
  ["a customer's", { source: 'MOBILE' }, undefined],
])('the library is %s', (_, extra, channel) => expect(getMaterialChannel({ extra })).toBe(channel));
