import { expect, test } from './fixtures';

test('a guest starts on the home tab, and back returns there from another tab', async ({ app }) => {
  await app.waitForText('首页');
  await app.tap('我');
  expect(await app.routes()).toEqual(['Me']);
  await app.back();
  expect(await app.routes()).toEqual(['Home']);
});

test('after a reload, the page still uses the time of the local backend', async ({ app, backend }) => {
  const clockDifference = async () =>
    Math.abs((await app.frame.evaluate(() => Date.now())) - backend.server.state.now());
  expect(await clockDifference()).toBeLessThan(60_000);
  await app.advanceTime(86_400_000);
  await app.reload();
  expect(await clockDifference()).toBeLessThan(60_000);
});

test("the order list doesn't open for guests", async ({ app }) => {
  expect(await app.open('OrderList')).toBe(false);
  expect(await app.routes()).toEqual(['Home']);
});

test.describe('logged in', () => {
  test.use({ as: '13800000001' });

  test('the back button leaves the order list', async ({ app }) => {
    expect(await app.open('OrderList')).toBe(true);
    expect(await app.routes()).toEqual(['Home', 'OrderList']);
    await app.back();
    expect(await app.routes()).toEqual(['Home']);
  });
});

test.describe('with a failed login check', () => {
  test.use({ as: '13800000001' });

  test('after a failed login check, the next tab checks again instead of treating the user as a guest', async ({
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

test('the back button on the home tab asks before it closes the app', async ({ app }) => {
  await app.back();
  await app.waitForText('确定退出应用么?');
  await app.tap('取消');
  expect(await app.routes()).toEqual(['Home']);
});

for (const [response, fault] of [
  ['error responses', 'GET /* 500'],
  ['HTML instead of JSON', 'GET /* <html></html>'],
  ['an empty list for everything', 'GET /* []'],
]) {
  test(`the app can be used if the server returns ${response}`, async ({ page, backend, app }) => {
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

test('without a network, a tab shows a retry button, and other tabs still open', async ({ context, app }) => {
  await context.setOffline(true);
  await app.tap('分类');
  await app.waitForText('重新加载');
  await app.tap('我');
  expect(await app.routes()).toEqual(['Me']);
});
