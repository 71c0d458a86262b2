import { expect, journey } from './journey';

journey.use({ viewport: { width: 1280, height: 960 } });

journey('on a wide window the app has the size of a phone, and a back key', async ({ app, page }) => {
  expect(await app.frame.evaluate(() => [window.innerWidth, window.innerHeight])).toEqual([390, 844]);
  await app.open('SearchList', { q: '冰箱' });
  await page.getByLabel('返回键').click();
  await expect.poll(() => app.routes()).toEqual(['Home']);
  await page.getByLabel('返回键').click();
  await app.sees('确定退出应用么?');
});
