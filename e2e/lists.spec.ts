import { findOrder, getNextId } from 'backend/domain/ledger';
import { TEST_ORDERS } from 'backend/domain/seedOrders/testOrders';
import { TEST_SELLER_ORDERS } from 'backend/domain/seedOrders/testSellerOrders';
import type { BackendState } from 'backend/state';
import { expect, test } from './fixtures';

test('pull to refresh reloads the list', async ({ app }) => {
  await app.open('Gallery', { section: 'PagedLists' });
  await app.waitForText('2  滚筒洗衣机');
  await app.drag('2  滚筒洗衣机', [0, 100], () => app.waitForText('下拉刷新...'));
  await app.drag('2  滚筒洗衣机', [0, 200], () => app.waitForText('松手刷新...'));
  await app.waitForText('数据更新中...');
  await app.waitForText('2  滚筒洗衣机');
  await expect(app.frame.getByText('数据更新')).toHaveCount(0);
});

/** Adds five newer copies of this order. */
function addNewerOrders({ ledger, now }: BackendState, id: number) {
  const order = findOrder(ledger, id);
  for (let count = 0; count < 5; count += 1)
    ledger.orders.push({ ...order, id: getNextId(ledger.orders, 1), placedAt: now() });
}

for (const [as, route, ordered] of [
  ['13800000001', 'OrderList', TEST_ORDERS.paid],
  ['13800000005', 'SellerOrderList', TEST_SELLER_ORDERS.toShip],
  ['13800000005', 'SellerRefundList', TEST_SELLER_ORDERS.toShip],
] as const) {
  test.describe(`${route} after an hour in the background`, () => {
    test.use({ as });
    test('a background refresh keeps the visible rows in place, even if there are new ones at the top', async ({
      app,
      backend,
    }) => {
      await app.open(route);
      const list = await app.list();
      for (let page = 0; page < 3; page += 1) {
        await list.evaluate((element) => element.scrollBy(0, 1400));
        await app.settled();
      }
      const getVisibleRow = () =>
        list.evaluate((element) => {
          const { top, height } = element.getBoundingClientRect();
          const row = document.elementFromPoint(window.innerWidth / 2, top + height / 2);
          return [row?.textContent, row?.getBoundingClientRect().top];
        });
      const before = await getVisibleRow();
      addNewerOrders(backend.server.state, ordered);
      const refreshed = app.page.waitForResponse(/(order|refund).*paging/);
      await app.advanceTime(3_600_000);
      await refreshed;
      await app.settled();
      expect(await getVisibleRow()).toEqual(before);

      // Scroll to the top. Rows that are rendered above the visible ones must not move them.
      const moves = await list.evaluate(async (element) => {
        const { top, height } = element.getBoundingClientRect();
        const found = new Set<number>();
        while (element.scrollTop > 300) {
          const row = document.elementFromPoint(window.innerWidth / 2, top + height / 2);
          const before = row?.getBoundingClientRect().top ?? 0;
          element.scrollTop -= 100;
          for (let frame = 0; frame < 3; frame += 1) await new Promise(requestAnimationFrame);
          if (row?.isConnected) found.add(Math.round(row.getBoundingClientRect().top - before));
        }
        return [...found];
      });
      expect(moves).toEqual([100]);
    });
  });
}

test.describe('logged in', () => {
  test.use({ as: '13800000001' });
  test("a background refresh doesn't move the order list if the user has scrolled down in the meantime", async ({
    app,
    backend,
  }) => {
    await app.open('OrderList');
    const list = await app.list();
    const release = backend.holdResponse('GET /api/quorvel/buyer/order/paging', { times: 1 });
    addNewerOrders(backend.server.state, TEST_ORDERS.paid);
    const refreshStarted = app.page.waitForRequest(/order.*paging/);
    await app.advanceTime(3_600_000);
    await refreshStarted;
    const order = app.frame.getByText('曜岑 欧式顶吸油烟机').first();
    await order.evaluate((element) => element.scrollIntoView({ block: 'center' }));
    await expect.poll(() => list.evaluate(({ scrollTop }) => scrollTop)).toBeGreaterThan(0);
    const before = await order.boundingBox();
    release();
    await app.settled();
    expect(await order.boundingBox()).toEqual(before);
  });

  test("scrolling down from the top of the order list doesn't jump, even if there are new orders", async ({
    app,
    backend,
  }) => {
    await app.open('OrderList');
    const list = await app.list();
    const scroll = async (to: number) => {
      await list.evaluate((element, top) => {
        element.scrollTop = top;
      }, to);
      await app.settled();
    };
    const comeBack = async () => {
      const refreshed = app.page.waitForResponse(/order.*paging/);
      await app.advanceTime(3_600_000);
      await refreshed;
      await app.settled();
    };
    await scroll(300);
    await comeBack();
    await scroll(0);
    addNewerOrders(backend.server.state, TEST_ORDERS.paid);
    await comeBack();
    await scroll(100);
    expect(await list.evaluate(({ scrollTop }) => scrollTop)).toBe(100);
  });
});
