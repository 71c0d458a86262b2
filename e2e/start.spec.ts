import { expect, journey } from './journey';

journey('a guest starts on the first tab and moves between the tabs', async ({ app }) => {
  await app.sees('首页');
  await app.tap('我');
  expect(await app.routes()).toEqual(['Me']);
  await app.back();
  expect(await app.routes()).toEqual(['Home']);
});

journey('the page keeps the time of the local backend when it is reloaded', async ({ app, mall }) => {
  const clockDifference = async () =>
    Math.abs((await app.frame.evaluate(() => Date.now())) - mall.server.state.now());
  expect(await clockDifference()).toBeLessThan(60_000);
  await app.advanceTime(86_400_000);
  await app.reload();
  expect(await clockDifference()).toBeLessThan(60_000);
});

journey('a guest gets the login in place of the orders', async ({ app }) => {
  expect(await app.open('OrderList')).toBe(false);
  expect(await app.routes()).toEqual(['Home']);
});

journey.describe('a shopper', () => {
  journey.use({ as: '13800000001' });

  journey('sees the orders and goes back with the back key', async ({ app }) => {
    expect(await app.open('OrderList')).toBe(true);
    expect(await app.routes()).toEqual(['Home', 'OrderList']);
    await app.back();
    expect(await app.routes()).toEqual(['Home']);
  });
});

journey.describe('a member', () => {
  journey.use({ as: '13800000001' });

  journey(
    'whose login could not be checked is no guest: the next tab asks again',
    async ({ app, mall, page }) => {
      mall.addFault('GET /api/user/hasLogin 500');
      await page.reload();
      await app.sees('首页');
      await app.settled();
      mall.server.state.faults.length = 0;
      await app.tap('我');
      await app.sees('林小满');
    },
  );
});

journey('the back key on the first tab asks before it leaves', async ({ app }) => {
  await app.back();
  await app.sees('确定退出应用么?');
  await app.tap('取消');
  expect(await app.routes()).toEqual(['Home']);
});

for (const [what, fault] of [
  ['500', 'GET /* 500'],
  ['a page in place of data', 'GET /* <html></html>'],
  ['data of another form', 'GET /* []'],
]) {
  journey(`a server that answers ${what}`, async ({ page, mall, app }) => {
    mall.addFault(fault);
    await page.reload();
    await app.sees('首页');
    for (const tab of ['Category', 'Cart', 'Me', 'Home']) await app.open(tab);
    await app.open('Item', { itemId: 10101 });
    await app.open('SearchList', { q: '冰箱' });
    expect(await app.routes()).toEqual(['Home', 'Item', 'SearchList']);
    await app.back();
    await app.back();
    expect(await app.routes()).toEqual(['Home']);
  });
}

journey('a server that does not answer', async ({ context, app }) => {
  await context.setOffline(true);
  await app.tap('分类');
  await app.sees('重新加载');
  await app.tap('我');
  expect(await app.routes()).toEqual(['Me']);
});
