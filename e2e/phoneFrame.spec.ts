import { expect, test } from './fixtures';

test.use({ viewport: { width: 1280, height: 960 } });

test('in a wide window, the app has the size of a phone and a back button', async ({ app, page }) => {
  expect(await app.frame.evaluate(() => [window.innerWidth, window.innerHeight])).toEqual([390, 844]);
  await app.open('SearchList', { q: '冰箱' });
  await page.getByLabel('返回键').click();
  await expect.poll(() => app.routes()).toEqual(['Home']);
  await page.getByLabel('返回键').click();
  await app.waitForText('确定退出应用么?');
});

test.describe('on a phone in landscape', () => {
  test.use({ viewport: { width: 844, height: 390 }, screen: { width: 390, height: 844 } });

  test('a phone in landscape shows no phone frame, and the layout adapts when it is rotated', async ({
    app,
    page,
  }) => {
    expect(app.frame).toBe(page.mainFrame());
    const viewport = page.locator('meta[name="viewport"]');
    await expect(viewport).toHaveAttribute('content', /viewport-fit=auto/);
    await page.setViewportSize({ width: 390, height: 844 });
    const below = async () => (await page.getByText('限时秒杀').boundingBox())?.y;
    await expect.poll(below).toBeLessThan(700);
    await expect(viewport).toHaveAttribute('content', /viewport-fit=cover/);
  });
});
