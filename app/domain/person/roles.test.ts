import { setShopId } from 'app/core/http/shopId';
import type { User } from 'app/domain/person';
import { createPeople } from 'backend/domain/accounts/people';
import { getRequiredMerchantStep, getRoles } from './roles';

const people = createPeople(0) as unknown as User[];
const person = (mobile: string) => people.find(({ extra }) => extra?.mobile === mobile) as User;

/** The roles that apply, by their short names. */
function rolesIn(user: User) {
  const { isBuildState, ...roles } = getRoles(user);
  expect(isBuildState).toBe(true);
  return Object.entries(roles).flatMap(([role, applies]) => (applies ? [role] : []));
}

afterEach(() => setShopId(null));

test.each([
  ['林小满, a shopper', '13800000001', ['isNormal']],
  ['周明远, an employee', '13800000002', ['isMiniShop']],
  ['陈若溪, an employee of a service company', '13800000003', ['isMiniShop']],
  ['赵一鸣, a promoter in a shop', '13800000004', ['isRetailer', 'isRetailerInShop']],
  ['王海峰, who owns a shop', '13800000005', ['isO2OShop']],
  ['何文博, an employee who reads reports', '13800000007', ['isMiniShop']],
  ['新朋友, new here', '13800000008', ['isNormal']],
])('%s', (_, mobile, roles) => {
  const user = person(mobile);
  expect(rolesIn(user)).toEqual(roles);
});

test('an employee sells in the mall itself, not in a partner shop, and may promote besides', () => {
  const employee = { ...person('13800000002'), isRetailer: true };
  expect(rolesIn(employee)).toEqual(['isMiniShop', 'isRetailer']);
  setShopId(1);
  expect(rolesIn(employee)).toEqual(['isMiniShop', 'isRetailer']);
  setShopId(57);
  expect(rolesIn(employee)).toEqual(['isRetailer']);
});

const running = {
  isSign: 'true',
  customerStatus: '1',
  checkStatus: '1',
  shopType: '0',
  walletAccountStatus: '1',
};

test.each([
  ['nothing before a running shop', running, undefined],
  ['the agreement comes first', { isSign: 'false', customerStatus: '0' }, 'agreement'],
  ['data are missing as long as one state is', { isSign: 'true', customerStatus: '1' }, 'data'],
  [
    'both kinds of data are open',
    { customerStatus: '1', checkStatus: '1', shopType: '0', walletAccountStatus: '0' },
    'data',
  ],
  ['without a mobile number nobody can give them', { mobile: '', customerStatus: '0' }, undefined],
])('what stands before a merchant: %s', (_, extra, gate) => {
  expect(getRequiredMerchantStep({ o2oShopId: '57', mobile: '13800000005', ...extra })).toBe(gate);
});
