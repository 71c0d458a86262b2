import type { Route } from '@playwright/test';
import { expect, test } from './fixtures';

test.use({ edition: 'web' });

/** Runs in the page. Removes the APIs that iPhones and Chromium got only after 2021. */
const removeNewApis = () => {
  const newApis: [object, string[]][] = [
    [Array.prototype, ['at', 'findLast', 'findLastIndex', 'toReversed', 'toSorted', 'toSpliced', 'with']],
    [Array, ['fromAsync']],
    [Object, ['hasOwn', 'groupBy']],
    [Promise, ['withResolvers']],
    [AbortSignal, ['any', 'timeout']],
    [Crypto.prototype, ['randomUUID']],
    [CanvasRenderingContext2D.prototype, ['roundRect']],
    [Navigator.prototype, ['userActivation']],
    [window, ['structuredClone', 'navigation']],
  ];
  for (const [owner, names] of newApis) for (const name of names) Reflect.deleteProperty(owner, name);
};

test.describe('in a browser from 2021', () => {
  test.use({ as: '13800000002' });

  test('a user can share an item and buy it', async ({ app, backend, page }) => {
    await page.addInitScript(removeNewApis);
    await app.start(`${backend.url}/item?itemId=10102`);
    await app.tap('分享');
    await app.tap('生成海报');
    await expect(app.frame.getByLabel('海报', { exact: true })).toBeVisible();
    await app.tap('关闭');
    await app.tap('立即购买');
    await app.tap('确定');
    await app.tap('提交订单');
    await app.waitForText('收银台');
  });

  test('the file chooser opens again after it was cancelled', async ({ app, backend, page }) => {
    await page.addInitScript(removeNewApis);
    await app.start(`${backend.url}/InfoSetting`);
    for (const _ of ['once', 'again']) {
      // Leave the file chooser open, because browsers from 2021 fire no event when it is cancelled.
      const isOpen = page.waitForEvent('filechooser');
      await app.tap('头像');
      await isOpen;
    }
  });
});

test("an error page with a retry button appears if a script fails to load or can't be parsed", async ({
  backend,
  page,
}) => {
  const failures = [
    (script: Route) => script.abort(),
    (script: Route) => script.fulfill({ contentType: 'text/javascript', body: 'a news b' }),
  ];
  for (const fail of failures) {
    await page.route('**/*.js', fail);
    await page.goto(backend.url);
    await page.getByText('页面没有打开').waitFor();
    await page.unrouteAll();
  }
  await page.getByText('重新加载', { exact: true }).click();
  await page.getByText('限时秒杀').waitFor();
});

test("an error in a script that the browser has injected doesn't stop the app from loading", async ({
  backend,
  page,
}) => {
  let release = () => {};
  const isReleased = new Promise<void>((resolve) => {
    release = resolve;
  });
  await page.route('**/*.js', (script) => isReleased.then(() => script.continue()));
  await page.goto(backend.url, { waitUntil: 'commit' });
  await page.getByLabel('加载中').waitFor();
  await page.evaluate(() => {
    const script = document.createElement('script');
    script.text = 'itsBridge.call()';
    document.head.append(script);
  });
  await expect(page.getByText('页面没有打开')).toBeHidden();
  release();
  await page.getByText('限时秒杀').waitFor();
});
