import { expect, test } from './fixtures';

test.use({ as: '13800000003' });

test("a marketing material can be downloaded completely after an error, and then isn't marked as new any more", async ({
  app,
  backend,
  page,
}) => {
  const saved: string[] = [];
  page.on('download', (file) => saved.push(file.suggestedFilename()));
  await app.tap('我');
  await app.tap('素材库');
  const newLabels = page.getByText('最新', { exact: true });
  const countBefore = await newLabels.count();
  await app.tap('清凉季全屋家电焕新');
  backend.addFault('GET /img/goods/drumWasher/* 500');
  await app.tap('全部下载');
  await app.waitForText('下载失败');
  await expect.poll(() => saved.length).toBe(4);

  backend.server.state.faults.length = 0;
  await app.tap('下载图片2');
  await expect.poll(() => saved.length).toBe(5);
  expect(new Set(saved).size).toBe(5);
  expect(saved.filter((name) => name.endsWith('.mp4'))).toHaveLength(1);
  await expect(page.getByText('下载失败')).toHaveCount(0);

  await app.back();
  await expect(newLabels).toHaveCount(countBefore - 1);
});

test('going back from a marketing material keeps the scroll position of the list', async ({ app, page }) => {
  await app.open('Material');
  await app.tap('商品素材');
  await app.scrollToEnd();
  const title = page.getByText('热泵干衣机礼盒图', { exact: true });
  const before = await title.boundingBox();
  await app.tap('热泵干衣机礼盒图');
  await app.back();
  await expect.poll(() => title.boundingBox()).toEqual(before);
});
