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
