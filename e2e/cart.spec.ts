import { AppPage } from '../scripts/browser/AppPage';
import { expect, test } from './fixtures';
import { logInByCode } from './logInByCode';

test("a guest's cart is merged into the account after the login, without the service that was removed", async ({
  app,
}) => {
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

test.describe('in two browser tabs', () => {
  test.use({ edition: 'web' });

  test("a guest's cart is merged only once if two tabs are open", async ({ app, page, backend }) => {
    const { state } = backend.server;
    const merges = () =>
      state.recordedRequests.filter(({ path }) => path === '/api/quorvel/offline/cart/change');
    await app.open('Item', { itemId: 10101 });
    await app.tap('加入购物车');
    await app.tap('确定');
    await app.open('Login');
    await logInByCode(app, '13800000008');
    const release = backend.holdResponse('POST /api/quorvel/offline/cart/change');
    const isCartOpen = app.frame.evaluate(() => window.app.open('Cart'));
    await expect.poll(() => merges().length).toBe(1);

    const other = new AppPage(await page.context().newPage());
    await other.start(`${backend.url}/cart`);
    release();
    await isCartOpen;
    await app.waitForText('512升');
    await other.reload();
    await other.waitForText('512升');
    expect(merges()).toHaveLength(1);
  });
});

test.describe('with 60 lines in the cart', () => {
  test.use({ as: '13800000001' });

  test('tapping the hint about a lower price scrolls to that line, even if it is far down', async ({
    app,
    backend,
  }) => {
    const { carts, catalog } = backend.server.state;
    const goods = [...catalog.values()].filter(({ item }) => item.status === 1 && item.type === 1);
    const lines = goods
      .slice(0, 60)
      .map(({ skus: [{ id, price }] }) => ({ skuId: id, quantity: 1, snapshotPrice: price, services: [] }));
    lines[55].snapshotPrice += 1000;
    carts.set('1001 1', lines);
    const opened = app.frame.evaluate(() => window.app.open('Cart'));
    // Tap immediately, while the lines further down still have to be rendered.
    await app.frame.getByText('购物车中有1件商品已降价，快去看看').click();
    await opened;
    const note = app.frame.getByText('比加入时降价10.00元');
    await expect.poll(async () => (await note.boundingBox())?.y).toBeLessThan(200);
    await expect(note).toBeInViewport();
  });
});

test.describe('logged in', () => {
  test.use({ as: '13800000001' });

  test('the cart shows an item that was added, even if the response arrives after the user has returned there', async ({
    app,
    backend,
  }) => {
    await app.open('Cart');
    await app.open('Item', { itemId: 10101 });
    await app.tap('加入购物车');
    const release = backend.holdResponse('POST /api/quorvel/carts');
    await app.frame.getByText('确定', { exact: true }).click();
    // The first press closes the sheet. The second one leaves the item while the sheet is still sliding out.
    await app.pressBack();
    await app.pressBack();
    await expect.poll(() => app.routes()).toEqual(['Cart']);
    release();
    await expect(app.frame.getByText('曜石灰,512升')).toBeVisible();
  });
});
