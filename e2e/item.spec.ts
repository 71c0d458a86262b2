import { expect, test } from './fixtures';

const FRIDGE = 10102;
const OTHER_FRIDGE = 10103;
const WITH_VIDEO = 13101;

test.describe('logged in', () => {
  test.use({ as: '13800000001' });

  test('the selected variant is added to the cart', async ({ app, backend }) => {
    await app.open('Item', { itemId: FRIDGE });
    await app.tap('加入购物车');
    const { skus } = backend.server.state.catalog.get(FRIDGE) ?? { skus: [] };
    const last = skus[skus.length - 1];
    for (const { attrVal } of last.attrs) await app.tap(attrVal);
    await app.tap('确定');
    await app.waitForText('加入购物车成功');
    await app.tap('购物车');
    expect(await app.routes()).toEqual(['Home', 'Item', 'ItemCart']);
    await app.waitForText(last.attrs.map(({ attrVal }) => attrVal).join(','));
  });

  test('if an item sells out while its page is open, the user is told so when adding it to the cart', async ({
    app,
    backend,
  }) => {
    await app.open('Item', { itemId: FRIDGE });
    for (const sku of backend.server.state.catalog.get(FRIDGE)?.skus ?? []) sku.stockQuantity = 0;
    await app.tap('加入购物车');
    await app.tap('确定');
    await app.waitForText('库存不足');
    await app.waitForText('到货通知');
    await app.waitForText('该地区暂时无货，非常抱歉！');
  });

  test('a double tap on the confirm button opens the checkout only once', async ({ app }) => {
    await app.open('Item', { itemId: FRIDGE });
    await app.tap('立即购买');
    await app.frame.getByText('确定').dblclick();
    await app.settled();
    expect(await app.routes()).toEqual(['Home', 'Item', 'PreOrder']);
  });
});

test("selecting a color doesn't move the sizes below it", async ({ app, backend }) => {
  await app.open('Item', { itemId: OTHER_FRIDGE });
  await app.tap('已选');
  const size = app.frame.getByText('536升', { exact: true });
  const withoutServices = { body: [] };
  for (const [colour, services] of [
    ['曜石灰', withoutServices],
    ['星际银', {}],
    ['曜石灰', {}],
  ] as const) {
    const before = await size.boundingBox();
    const release = backend.holdResponse('GET /api/quorvel/vas/strategies/sku/*', { ...services, times: 1 });
    await app.frame.getByText(colour, { exact: true }).click();
    await app.waitForText(`${colour} 649升`);
    expect(await size.boundingBox()).toEqual(before);
    release();
    await app.settled();
  }
});

test('changing the region updates the stock, even of items that are opened later', async ({ app }) => {
  await app.open('Item', { itemId: OTHER_FRIDGE });
  await app.tap('送至');
  await app.tap('山东省');
  await app.tap('西藏自治区');
  await app.tap('拉萨市');
  await app.tap('城关区');
  await app.waitForText('西藏自治区拉萨市城关区');
  await app.waitForText('到货通知');
  await app.open('Item', { itemId: FRIDGE });
  await app.waitForText('该地区暂不支持配送');
});

test("a tap at the top of an item's image opens the image, although the header appears there later", async ({
  app,
  page,
}) => {
  await app.open('Item', { itemId: FRIDGE });
  await page.touchscreen.tap(195, 22);
  await expect(page.getByRole('dialog')).toBeVisible();
});

test('an item that failed to load opens automatically when the network is back', async ({ app, context }) => {
  await context.setOffline(true);
  await app.open('Item', { itemId: FRIDGE });
  await app.waitForText('当前网络异常，请稍后重试');
  await context.setOffline(false);
  await app.waitForText('已选');
});

test("a double tap on an item doesn't press anything on the screen it opens", async ({ app }) => {
  await app.open('SearchList', { q: '冰箱' });
  const { clock, touchscreen } = app.page;
  await clock.install({ time: await app.frame.evaluate(() => Date.now()) });
  for (const pause of [0, 150]) {
    // Pause the app's clock between the taps. Otherwise a busy machine makes them too slow for a double tap.
    await clock.pauseAt((await app.frame.evaluate(() => Date.now())) + 1000);
    await touchscreen.tap(300, 780);
    await clock.runFor(pause);
    await touchscreen.tap(300, 780);
    await clock.resume();
    await app.settled();
    expect(await app.routes()).toEqual(['Home', 'SearchList', 'Item']);
    await app.back();
  }
});

test("an item's video and detail pages stop while another screen covers them", async ({ app, page }) => {
  await app.open('Item', { itemId: WITH_VIDEO });
  await page.getByText('图片详情').last().scrollIntoViewIfNeeded();
  await expect(page.locator('iframe')).not.toHaveCount(0);
  await page.getByLabel('播放视频').click();
  const isPlaying = () =>
    page.locator('video').evaluateAll((videos: HTMLVideoElement[]) => videos.some(({ paused }) => !paused));
  await expect.poll(isPlaying).toBe(true);
  await app.open('HelpCenter');
  await expect.poll(isPlaying).toBe(false);
  await expect(page.locator('iframe')).toHaveCount(0);
});

test('the parameters start at the top, even if the user has scrolled down the detail images', async ({
  app,
}) => {
  await app.open('Item', { itemId: FRIDGE });
  await app.tap('图片详情');
  const list = await app.list();
  for (let times = 0; times < 5; times += 1) {
    await list.evaluate((element) => element.scrollBy(0, 450));
    await app.settled();
  }
  await app.tap('参数');
  await expect(app.frame.getByText('温馨提示：因厂家技术不断更新')).toBeInViewport();
});
