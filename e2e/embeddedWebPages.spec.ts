import { expect, test } from './fixtures';

test("scripts of an embedded web page can't access the app, but its links open screens", async ({ app }) => {
  await app.open('Gallery', { section: 'WebPages' });
  await app.waitForText('nothing');
  await app.frame.frameLocator('iframe').first().getByText('购买原装滤网').click();
  await expect.poll(() => app.routes()).toEqual(['Home', 'Gallery', 'SearchList']);
});

test('the tap areas of an image are in the right places, even if the image loaded only after a retry', async ({
  app,
}) => {
  await app.page.route('**/share/default.svg*', (request) => request.abort(), { times: 2 });
  await app.open('Gallery', { section: 'WebPages' });
  const image = app.frame.frameLocator('iframe').nth(1).locator('img');
  await expect.poll(() => image.boundingBox()).toMatchObject({ width: 390, height: 390 });
  const { width } = (await image.boundingBox()) ?? { width: 0 };
  await image.click({ position: { x: width - 20, y: 20 } });
  await expect.poll(() => app.routes()).toEqual(['Home', 'Gallery', 'SearchList']);
});

test('images in a table for wide screens shrink to the width of the phone', async ({ app, backend }) => {
  const article = backend.server.state.articles.find(({ id }) => id === 9102);
  if (!article) throw new Error('The article is gone');
  article.content = '<table width="790"><tr><td><img src="/favicon.ico" width="790"></td></tr></table>';
  await app.open('ArticleDetail', { id: 9102 });
  const { width = 0 } = (await app.frame.frameLocator('iframe').locator('img').boundingBox()) ?? {};
  expect(width).toBeGreaterThan(300);
  expect(width).toBeLessThanOrEqual(390);
});

test('a reader who follows a link in an article returns to the same scroll position', async ({ app }) => {
  await app.page.setViewportSize({ width: 390, height: 500 });
  await app.open('ArticleDetail', { id: 9102 });
  const list = await app.list();
  const getPosition = () => list.evaluate(({ scrollTop }) => scrollTop);
  await app.scrollToEnd();
  const before = await getPosition();
  expect(before).toBeGreaterThan(100);
  const article = app.frame.locator('iframe[srcdoc*="打开商品页"]');
  await article.contentFrame().getByText('打开商品页').click();
  await app.waitForText('加入购物车');
  await expect(article).toHaveCount(0);
  // From now on images fail to load. The article must keep its height anyway.
  await app.page.route('**/img/**', (image) => image.abort());
  await app.back();
  await expect(article).toHaveCount(1);
  expect(await getPosition()).toBe(before);
});

test("scripts of an embedded page can't fake a tap on one of its links", async ({ app, backend }) => {
  const article = backend.server.state.articles.find(({ id }) => id === 9102);
  if (!article) throw new Error('The article is gone');
  article.content = `<p>正文</p><textarea id="field"><html></textarea><script>
    var claims = 0;
    var claiming = setInterval(function () {
      field.focus();
      var secret = /'([\\w,-]{20,})'/.exec(field.value);
      if (secret) parent.postMessage(secret[1], '*');
      postRNMessage('/Cart', 'onLinkClick');
      claims += 1;
      if (claims === 20) document.querySelector('p').textContent = '没有人点击';
    }, 50);
  </script>`;
  await app.open('ArticleList', { id: article.menuId });
  await app.tap(article.name);
  await app.frame.frameLocator('iframe').getByText('没有人点击').waitFor();
  expect(await app.routes()).toEqual(['Home', 'ArticleList', 'ArticleDetail']);
});

test.describe(() => {
  test.use({ as: '13800000005' });

  test('links in the seller agreement open in the browser', async ({ app, page }) => {
    await app.open('SellerProtocol');
    const opened = page.waitForEvent('popup');
    await app.frame.frameLocator('iframe').getByText('曜岑结算规则').click();
    await opened;
  });
});
