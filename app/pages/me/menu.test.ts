import type { User } from 'app/domain/person';
import { getRoles, noRoles } from 'app/domain/person/roles';
import { createPeople } from 'backend/domain/accounts/people';
import { getMenu, type Viewer } from './menu';

const people = createPeople(0) as unknown as User[];

function viewerOf(mobile?: string): Viewer {
  const user = people.find(({ extra }) => extra?.mobile === mobile);
  const isInPartnerShop = !!user?.extra?.o2oShopId;
  if (!user) return { ...noRoles, visitor: 'guest', isReportAppUser: false, isInPartnerShop };
  const isReportAppUser = user.extra?.isReportAppUser === 'true';
  return { ...getRoles(user), visitor: 'member', isReportAppUser, isInPartnerShop };
}

const titlesFor = (viewer: Viewer) =>
  Object.fromEntries(
    getMenu(viewer).map(({ title, entries }) => [title, entries.map((entry) => entry.title)]),
  );

const everybodys = ['自助服务', '联系我们'];

test.each([
  ['a guest', undefined, everybodys],
  ['a shopper', '13800000001', ['我的权益', ...everybodys]],
  ['an employee', '13800000002', ['我的微店', '我的曜推客', '我的权益', ...everybodys]],
  ['a promoter', '13800000004', ['我的店', '我的权益', ...everybodys]],
  ['who owns a shop', '13800000005', ['商家中心', '我的曜推客', '我的权益', ...everybodys]],
  ['who reads reports', '13800000007', ['我的微店', '我的曜推客', '我的权益', '数据中心', ...everybodys]],
])('%s sees the sections of their roles', (_, mobile, sections) => {
  expect(Object.keys(titlesFor(viewerOf(mobile)))).toEqual(sections);
});

const always = ['发票查询', '发票管理', '收货地址'];

test.each([
  ['a guest', undefined, ['实名认证', '支付密码', '绑定银行卡', '活动公告']],
  ['a shopper', '13800000001', ['活动公告']],
  ['an employee', '13800000002', ['实名认证', '支付密码', '绑定银行卡', '活动公告']],
  ['who owns a shop', '13800000005', ['支付密码', '店铺公告']],
])('%s helps themselves with what concerns them', (_, mobile, more) => {
  expect(titlesFor(viewerOf(mobile)).自助服务).toEqual([...always, ...more]);
});

test('nothing of the wallet flashes up before the roles are known', () => {
  const viewer = { ...viewerOf('13800000001'), ...noRoles };
  expect(titlesFor(viewer).自助服务).toEqual([...always, '活动公告']);
});

test('who owns a shop pays promoters, an employee only has them', () => {
  const count = (mobile: string) => titlesFor(viewerOf(mobile)).我的曜推客.length;
  expect([count('13800000005'), count('13800000002')]).toEqual([5, 3]);
});

test('a promoter outside a shop has no commissions on products', () => {
  const promoter = viewerOf('13800000004');
  expect(titlesFor(promoter).我的店).toContain('产品佣金');
  expect(titlesFor({ ...promoter, isRetailerInShop: false }).我的店).not.toContain('产品佣金');
});
