/*
 * Checks which menu sections and entries each kind of user gets. Viewers are built from the
 * backend's sample people, looked up by mobile number, and passed through the real `getRoles`, so
 * these tests also depend on that data and on the role rules. The menu is reduced to its titles
 * before it is compared.
 */
import type { User } from 'app/domain/person';
import { getRoles, noRoles } from 'app/domain/person/roles';
import { createPeople } from 'backend/domain/accounts/people';
import { getMenu, type Viewer } from './menu';

const people = createPeople(0) as unknown as User[];

/**
 * A number that matches nobody gives a guest without roles.
 */
function createViewer(mobile?: string): Viewer {
  const user = people.find(({ extra }) => extra?.mobile === mobile);
  // Treats a person with a shop of their own as being in a partner shop, which is why the owner is
  // expected to see 店铺公告 and not 活动公告.
  const isInPartnerShop = !!user?.extra?.o2oShopId;
  if (!user) return { ...noRoles, authStatus: 'guest', isReportAppUser: false, isInPartnerShop };
  const isReportAppUser = user.extra?.isReportAppUser === 'true';
  return { ...getRoles(user), authStatus: 'member', isReportAppUser, isInPartnerShop };
}

/**
 * Object keys keep the order in which they were added, so comparing them also checks the order of
 * the sections. Two sections with the same title would collapse into one here.
 */
const getTitles = (viewer: Viewer) =>
  Object.fromEntries(
    getMenu(viewer).map(({ title, entries }) => [title, entries.map((entry) => entry.title)]),
  );

const commonSections = ['自助服务', '联系我们'];

test.each([
  ['a guest', undefined, commonSections],
  ['a shopper', '13800000001', ['我的权益', ...commonSections]],
  ['an employee', '13800000002', ['我的微店', '我的曜推客', '我的权益', ...commonSections]],
  ['a promoter', '13800000004', ['我的店', '我的权益', ...commonSections]],
  ['a shop owner', '13800000005', ['商家中心', '我的曜推客', '我的权益', ...commonSections]],
  [
    'a user with access to reports',
    '13800000007',
    ['我的微店', '我的曜推客', '我的权益', '数据中心', ...commonSections],
  ],
])('%s sees the menu sections for their roles', (_, mobile, sections) => {
  expect(Object.keys(getTitles(createViewer(mobile)))).toEqual(sections);
});

const commonEntries = ['发票查询', '发票管理', '收货地址'];

// The owner lacks 实名认证 and 绑定银行卡 because shops are excluded from both, but keeps 支付密码.
test.each([
  ['a guest', undefined, ['实名认证', '支付密码', '绑定银行卡', '活动公告']],
  ['a shopper', '13800000001', ['活动公告']],
  ['an employee', '13800000002', ['实名认证', '支付密码', '绑定银行卡', '活动公告']],
  ['a shop owner', '13800000005', ['支付密码', '店铺公告']],
])('%s sees the right entries under 自助服务', (_, mobile, otherEntries) => {
  expect(getTitles(createViewer(mobile)).自助服务).toEqual([...commonEntries, ...otherEntries]);
});

test('shows no wallet entries until the roles are loaded', () => {
  // `authStatus` is still 'member' after the roles are overwritten, so the exception that shows
  // the wallet to guests can't apply.
  const viewer = { ...createViewer('13800000001'), ...noRoles };
  expect(getTitles(viewer).自助服务).toEqual([...commonEntries, '活动公告']);
});

// Three entries are common to both, and two about paying commissions are added for shop owners.
test('shows a shop owner five entries under 我的曜推客, and an employee three', () => {
  const count = (mobile: string) => getTitles(createViewer(mobile)).我的曜推客.length;
  expect([count('13800000005'), count('13800000002')]).toEqual([5, 3]);
});

// Only `isRetailerInShop` differs between the two viewers, so nothing else can cause the change.
test('shows product commissions only to promoters who belong to a shop', () => {
  const promoter = createViewer('13800000004');
  expect(getTitles(promoter).我的店).toContain('产品佣金');
  expect(getTitles({ ...promoter, isRetailerInShop: false }).我的店).not.toContain('产品佣金');
});
