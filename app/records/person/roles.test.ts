/*
 * Checks which roles apply to the people of the mock mall and what stands before a merchant.
 * People are looked up by mobile number, and their roles are reduced to a list of names. The shop
 * id is shared state that one test changes, so it is reset after each test.
 */
import { setShopId } from 'app/core/http/shopId';
import type { User } from 'app/records/person';
import { createPeople } from 'mall/records/people';
import { merchantGate, rolesOf } from './roles';

const people = createPeople(0) as unknown as User[];
const person = (mobile: string) => people.find(({ extra }) => extra?.mobile === mobile) as User;

/** The roles that apply, by their short names. */
function rolesIn(user: User) {
  const { isBuildState, ...roles } = rolesOf(user);
  // Asserted here and left out of the names, so the expected lists hold only the other roles.
  expect(isBuildState).toBe(true);
  // The names keep the key order of `rolesOf`, and `toEqual` compares arrays in order, so the
  // expected lists must follow it.
  return Object.entries(roles).flatMap(([role, applies]) => (applies ? [role] : []));
}

afterEach(() => setShopId(null));

test.each([
  ['林小满, a shopper', '13800000001', ['isNormal'], undefined],
  ['周明远, an employee', '13800000002', ['isMiniShop'], undefined],
  ['陈若溪, an employee of a service company', '13800000003', ['isMiniShop'], undefined],
  ['赵一鸣, a promoter in a shop', '13800000004', ['isRetailer', 'isRetailerInShop'], undefined],
  ['王海峰, who owns a shop', '13800000005', ['isO2OShop'], undefined],
  ['孙雅静, whose shop has given no data', '13800000006', ['isO2OShop'], 'data'],
  ['何文博, an employee who reads reports', '13800000007', ['isMiniShop'], undefined],
  ['新朋友, new here', '13800000008', ['isNormal'], undefined],
])('%s', (_, mobile, roles, gate) => {
  const user = person(mobile);
  expect(rolesIn(user)).toEqual(roles);
  expect(merchantGate(user.extra ?? {})).toBe(gate);
});

test('an employee sells in the mall itself, not in a partner shop, and may promote besides', () => {
  const employee = { ...person('13800000002'), isRetailer: true };
  expect(rolesIn(employee)).toEqual(['isMiniShop', 'isRetailer']);
  setShopId(1);
  expect(rolesIn(employee)).toEqual(['isMiniShop', 'isRetailer']);
  // Shop 1 gives the same roles as no shop id; in shop 57 `isMiniShop` goes and `isRetailer`
  // stays.
  setShopId(57);
  expect(rolesIn(employee)).toEqual(['isRetailer']);
});

test.each([
  ['the agreement comes first', { isSign: 'false', customerStatus: '0' }, 'agreement'],
  ['data are missing as long as one state is', { isSign: 'true', customerStatus: '1' }, 'data'],
  [
    'both kinds of data are open',
    { customerStatus: '1', checkStatus: '1', shopType: '0', walletAccountStatus: '0' },
    'data',
  ],
  ['without a mobile number nobody can give them', { mobile: '', customerStatus: '0' }, undefined],
])('what stands before a merchant: %s', (_, extra, gate) => {
  // The row is spread last, so it can override the defaults, as the empty mobile number does.
  expect(merchantGate({ o2oShopId: '57', mobile: '13800000005', ...extra })).toBe(gate);
});
