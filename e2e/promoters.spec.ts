import { expect } from '@playwright/test';
import { test } from './fixtures';

test.use({ as: '13800000003' });

test('an accepted promoter is in the list until the seller removes them', async ({ app }) => {
  await app.open('Me');
  const badge = app.page.getByText('1', { exact: true }).filter({ visible: true });
  await expect(badge).toHaveCount(1);
  await app.tap('待审核曜推客');
  await app.tap('通过');
  await app.waitForText('通过成功！');
  await app.tap('完成');
  await app.waitForText('您还没有待审核的曜推客～');
  await expect(app.page.getByText('申请时间')).toHaveCount(0);
  await app.back();
  await expect(badge).toHaveCount(0);
  await app.open('RetailerList');
  await app.tap('本月新增');
  await app.waitForText('13800000016');
  await app.tap('解除');
  await app.tap('确定');
  await app.waitForText('解除成功！');
  await app.tap('确定');
  await app.waitForText('您还没有曜推客，快去发展吧～');
});
