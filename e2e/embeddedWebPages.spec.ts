import { expect, test } from './fixtures';

test('the scripts of a web page reach nothing of the app, and its links open screens', async ({ app }) => {
  await app.open('Gallery', { section: 'WebPages' });
  await app.waitForText('nothing');
  await app.frame.frameLocator('iframe').first().getByText('购买原装滤网').click();
  await expect.poll(() => app.routes()).toEqual(['Home', 'Gallery', 'SearchList']);
});

test('the areas of a picture lie where they are seen, also after a second try', async ({ app }) => {
  await app.page.route('**/share/default.svg*', (request) => request.abort(), { times: 2 });
  await app.open('Gallery', { section: 'WebPages' });
  const picture = app.frame.frameLocator('iframe').nth(1).locator('img');
  await expect.poll(() => picture.boundingBox()).toMatchObject({ width: 390, height: 390 });
  const { width } = (await picture.boundingBox()) ?? { width: 0 };
  await picture.click({ position: { x: width - 20, y: 20 } });
  await expect.poll(() => app.routes()).toEqual(['Home', 'Gallery', 'SearchList']);
});

test('pictures in a table that was made for computers fit the phone', async ({ app, backend }) => {
  const article = backend.server.state.articles.find(({ id }) => id === 9102);
  if (!article) throw new Error('The article is gone');
  article.content = '<table width="790"><tr><td><img src="/favicon.ico" width="790"></td></tr></table>';
  await app.open('ArticleDetail', { id: 9102 });
  const { width = 0 } = (await app.frame.frameLocator('iframe').locator('img').boundingBox()) ?? {};
  expect(width).toBeGreaterThan(300);
  expect(width).toBeLessThanOrEqual(390);
});

test('a reader who follows a link in an article comes back to the same place', async ({ app }) => {
  await app.page.setViewportSize({ width: 390, height: 500 });
  await app.open('ArticleDetail', { id: 9102 });
  const list = await app.list();
  const place = () => list.evaluate(({ scrollTop }) => scrollTop);
  await app.scrollToEnd();
  const left = await place();
  expect(left).toBeGreaterThan(100);
  const article = app.frame.locator('iframe[srcdoc*="打开商品页"]');
  await article.contentFrame().getByText('打开商品页').click();
  await app.waitForText('加入购物车');
  await expect(article).toHaveCount(0);
  // Its pictures may be lost now: it keeps their room.
  await app.page.route('**/img/**', (picture) => picture.abort());
  await app.back();
  await expect(article).toHaveCount(1);
  expect(await place()).toBe(left);
});

test("a page's scripts can't pass off a tap on one of its links", async ({ app, backend }) => {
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

  test("the rules that a merchant's agreement refers to open in the browser", async ({ app, page }) => {
    await app.open('SellerProtocol');
    const opened = page.waitForEvent('popup');
    await app.frame.frameLocator('iframe').getByText('曜岑结算规则').click();
    await opened;
  });
});
