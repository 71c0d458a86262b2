import { expect, journey } from './journey';

journey('a list that is pulled down loads again', async ({ app }) => {
  await app.open('Gallery', { section: 'PagedLists' });
  await app.sees('2  滚筒洗衣机');
  await app.drag('2  滚筒洗衣机', [0, 100], () => app.sees('下拉刷新...'));
  await app.drag('2  滚筒洗衣机', [0, 200], () => app.sees('松手刷新...'));
  await app.sees('数据更新中...');
  await app.sees('2  滚筒洗衣机');
  await expect(app.frame.getByText('数据更新')).toHaveCount(0);
});

for (const [as, route] of [
  ['13800000001', 'OrderList'],
  ['13800000005', 'SellerOrderList'],
] as const) {
  journey.describe(`after an hour in the pocket ${route}`, () => {
    journey.use({ as });
    journey('is renewed where it stands', async ({ app }) => {
      await app.open(route);
      const list = await app.list();
      await list.evaluate((element) => element.scrollBy(0, 700));
      await app.settled();
      const renewed = app.page.waitForResponse(/order.*paging/);
      await app.passTime(3_600_000);
      await renewed;
      await app.settled();
      expect(await list.evaluate((element) => element.scrollTop)).toBe(700);
    });
  });
}
