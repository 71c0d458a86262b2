/*
 * Checks which roles `getRoles` derives from the sample accounts, and which step
 * `getRequiredMerchantStep` demands from a shop owner. Accounts are looked up by mobile number,
 * and their roles are reduced to the names of the active ones. The result also depends on the
 * current shop ID, which outlives a single test, so it is reset after each one.
 */
import { setShopId } from 'app/core/http/shopId';
import type { User } from 'app/domain/person';
import { createPeople } from 'backend/domain/accounts/people';
import { getRequiredMerchantStep, getRoles } from './roles';

const people = createPeople(0) as unknown as User[];
/**
 * The number must belong to a sample account: the cast hides an undefined result, on which
 * `getRoles` would throw.
 */
const person = (mobile: string) => people.find(({ extra }) => extra?.mobile === mobile) as User;

/** Names of the roles that are true for the user. */
function rolesIn(user: User) {
  const { isBuildState, ...roles } = getRoles(user);
  expect(isBuildState).toBe(true);
  // The names keep the order in which `getRoles` builds its object, so expected arrays must list
  // `isRetailer` before `isRetailerInShop`.
  return Object.entries(roles).flatMap(([role, isActive]) => (isActive ? [role] : []));
}

afterEach(() => setShopId(null));

test.each([
  ['林小满, a shopper', '13800000001', ['isNormal']],
  ['周明远, an employee', '13800000002', ['isMiniShop']],
  ['陈若溪, an employee of a service company', '13800000003', ['isMiniShop']],
  ['赵一鸣, a promoter of a partner shop', '13800000004', ['isRetailer', 'isRetailerInShop']],
  ['王海峰, who owns a partner shop', '13800000005', ['isO2OShop']],
  ['何文博, an employee with access to reports', '13800000007', ['isMiniShop']],
  ['新朋友, a new user', '13800000008', ['isNormal']],
])('getRoles gives %s (%s) the roles %j', (_, mobile, roles) => {
  const user = person(mobile);
  expect(rolesIn(user)).toEqual(roles);
});

test('an employee has the role isMiniShop only outside of partner shops, and can also be a promoter', () => {
  const employee = { ...person('13800000002'), isRetailer: true };
  expect(rolesIn(employee)).toEqual(['isMiniShop', 'isRetailer']);
  setShopId(1);
  expect(rolesIn(employee)).toEqual(['isMiniShop', 'isRetailer']);
  // Unlike 1, the ID 57 counts as a partner shop, so `isMiniShop` turns false, while `isRetailer`
  // doesn't depend on the shop.
  setShopId(57);
  expect(rolesIn(employee)).toEqual(['isRetailer']);
});

const openShop = {
  isSign: 'true',
  customerStatus: '1',
  checkStatus: '1',
  shopType: '0',
  walletAccountStatus: '1',
};

test.each([
  ['an open shop needs no step', openShop, undefined],
  ['the agreement comes first', { isSign: 'false', customerStatus: '0' }, 'agreement'],
  [
    'shop data is required if one of its statuses is missing',
    { isSign: 'true', customerStatus: '1' },
    'data',
  ],
  [
    'shop data is required if the payment account is missing',
    { customerStatus: '1', checkStatus: '1', shopType: '0', walletAccountStatus: '0' },
    'data',
  ],
  ['shop data can not be entered without a mobile number', { mobile: '', customerStatus: '0' }, undefined],
])('getRequiredMerchantStep: %s', (_, extra, step) => {
  // The row is spread last, so an empty `mobile` replaces the default number and ends the check
  // before `customerStatus` is looked at.
  expect(getRequiredMerchantStep({ o2oShopId: '57', mobile: '13800000005', ...extra })).toBe(step);
});
