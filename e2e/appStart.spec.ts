import { expect, test } from './fixtures';

test('a guest starts on the first tab and moves between the tabs', async ({ app }) => {
  await app.waitForText('首页');
  await app.tap('我');
  expect(await app.routes()).toEqual(['Me']);
  await app.back();
  expect(await app.routes()).toEqual(['Home']);
});

test('the page keeps the time of the local backend when it is reloaded', async ({ app, backend }) => {
  const clockDifference = async () =>
    Math.abs((await app.frame.evaluate(() => Date.now())) - backend.server.state.now());
  expect(await clockDifference()).toBeLessThan(60_000);
  await app.advanceTime(86_400_000);
  await app.reload();
  expect(await clockDifference()).toBeLessThan(60_000);
});

test('a guest gets the login in place of the orders', async ({ app }) => {
  expect(await app.open('OrderList')).toBe(false);
  expect(await app.routes()).toEqual(['Home']);
});

test.describe('a shopper', () => {
  test.use({ as: '13800000001' });

  test('sees the orders and goes back with the back key', async ({ app }) => {
    expect(await app.open('OrderList')).toBe(true);
    expect(await app.routes()).toEqual(['Home', 'OrderList']);
    await app.back();
    expect(await app.routes()).toEqual(['Home']);
  });
});

test.describe('a member', () => {
  test.use({ as: '13800000001' });

  test('whose login could not be checked is no guest: the next tab asks again', async ({
    app,
    backend,
    page,
  }) => {
    backend.addFault('GET /api/user/hasLogin 500');
    await page.reload();
    await app.waitForText('首页');
    await app.settled();
    backend.server.state.faults.length = 0;
    await app.tap('我');
    await app.waitForText('林小满');
  });
});

test('the back key on the first tab asks before it leaves', async ({ app }) => {
  await app.back();
  await app.waitForText('确定退出应用么?');
  await app.tap('取消');
  expect(await app.routes()).toEqual(['Home']);
});

for (const [what, fault] of [
  ['500', 'GET /* 500'],
  ['a page in place of data', 'GET /* <html></html>'],
  ['data of another form', 'GET /* []'],
]) {
  test(`a server that answers ${what}`, async ({ page, backend, app }) => {
    backend.addFault(fault);
    await page.reload();
    await app.waitForText('首页');
    for (const tab of ['Category', 'Cart', 'Me', 'Home']) await app.open(tab);
    await app.open('Item', { itemId: 10101 });
    await app.open('SearchList', { q: '冰箱' });
    expect(await app.routes()).toEqual(['Home', 'Item', 'SearchList']);
    await app.back();
    await app.back();
    expect(await app.routes()).toEqual(['Home']);
  });
}

test('a server that does not answer', async ({ context, app }) => {
  await context.setOffline(true);
  await app.tap('分类');
  await app.waitForText('重新加载');
  await app.tap('我');
  expect(await app.routes()).toEqual(['Me']);
});
