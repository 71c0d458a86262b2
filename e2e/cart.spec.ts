import { AppPage } from '../scripts/browser/AppPage';
import { expect, test } from './fixtures';
import { logInByCode } from './logInByCode';

test("a guest's goods come along to the account, without the service that was removed", async ({ app }) => {
  await app.open('Item', { itemId: 10101 });
  await app.tap('加入购物车');
  await app.tap('一年期');
  await app.tap('确定');
  await app.tap('购物车');
  await app.waitForText('延保一年期');
  await app.tap('删除');
  await expect(app.frame.getByText('延保一年期')).toHaveCount(0);

  await app.tap('去结算');
  await logInByCode(app, '13800000001');
  await app.waitForText('合并购物车成功');
  await app.waitForText('512升');
});

test.describe('in two pages of a browser', () => {
  test.use({ edition: 'web' });

  test("a guest's goods come once into the account's cart", async ({ app, page, backend }) => {
    const { state } = backend.server;
    const merges = () =>
      state.recordedRequests.filter(({ path }) => path === '/api/quorvel/offline/cart/change');
    await app.open('Item', { itemId: 10101 });
    await app.tap('加入购物车');
    await app.tap('确定');
    await app.open('Login');
    await logInByCode(app, '13800000008');
    const response = backend.holdResponse('POST /api/quorvel/offline/cart/change');
    const stands = app.frame.evaluate(() => window.app.open('Cart'));
    await expect.poll(() => merges().length).toBe(1);

    const other = new AppPage(await page.context().newPage());
    await other.start(`${backend.address}/cart`);
    response();
    await stands;
    await app.waitForText('512升');
    await other.reload();
    await other.waitForText('512升');
    expect(merges()).toHaveLength(1);
  });
});

test.describe('with a long cart', () => {
  test.use({ as: '13800000001' });

  test('finds the line whose price has dropped, however far down', async ({ app, backend }) => {
    const { carts, catalog } = backend.server.state;
    const goods = [...catalog.values()].filter(({ item }) => item.status === 1 && item.type === 1);
    const lines = goods
      .slice(0, 60)
      .map(({ skus: [{ id, price }] }) => ({ skuId: id, quantity: 1, snapshotPrice: price, services: [] }));
    lines[55].snapshotPrice += 1000;
    carts.set('1001 1', lines);
    const opened = app.frame.evaluate(() => window.app.open('Cart'));
    // At once: the rows further down are still to be drawn.
    await app.frame.getByText('购物车中有1件商品已降价，快去看看').click();
    await opened;
    const note = app.frame.getByText('比加入时降价10.00元');
    await expect.poll(async () => (await note.boundingBox())?.y).toBeLessThan(200);
    await expect(note).toBeInViewport();
  });
});

test.describe('a shopper', () => {
  test.use({ as: '13800000001' });

  test('who is back in the cart before the answer sees what they have added', async ({ app, backend }) => {
    await app.open('Cart');
    await app.open('Item', { itemId: 10101 });
    await app.tap('加入购物车');
    const response = backend.holdResponse('POST /api/quorvel/carts');
    await app.frame.getByText('确定', { exact: true }).click();
    // The back key closes the sheet, then leaves the item, while the sheet still slides out.
    await app.pressBack();
    await app.pressBack();
    await expect.poll(() => app.routes()).toEqual(['Cart']);
    response();
    await expect(app.frame.getByText('曜石灰,512升')).toBeVisible();
  });
});
