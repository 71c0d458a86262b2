import type { Page } from '@playwright/test';
import { TEST_ITEMS } from 'backend/domain/catalog/testItems';
import { TEST_ORDERS } from 'backend/domain/seedOrders/testOrders';
import { getVisibleUrl } from '../scripts/localServer';
import { expect, test } from './fixtures';
import { logInByCode } from './logInByCode';

test.use({ edition: 'web' });

const getUrl = (page: Page) => getVisibleUrl(page.url());

const paths: Record<string, string> = {
  Category: '/category',
  Cart: '/cart',
  OrderList: '/order-list',
  Coupons: '/Coupons',
  Me: '/me',
};

test.describe('with a link to an item', () => {
  test.use({ as: '13800000001', link: '/item?itemId=10102&shareId=S3' });

  test('back returns through all visited pages to the linked item, even after a reload', async ({
    app,
    page,
  }) => {
    expect(await app.routes()).toEqual(['Home', 'Item']);
    const visited = [getUrl(page)];
    const visit = async (route: string, params = {}) => {
      await app.open(route, params);
      visited.push(getUrl(page));
    };
    await visit('Item', { itemId: 10101 });
    await visit('Cart');
    await visit('OrderList');
    await visit('OrderDetail', { orderId: TEST_ORDERS.paid });
    await visit('OrderDetail', { orderId: TEST_ORDERS.sent });
    await visit('Me');
    expect(visited[0]).toBe('/item?itemId=10102&shareId=S3');

    for (const pageUrl of visited.slice(0, -1).reverse()) {
      await app.back();
      expect(getUrl(page)).toBe(pageUrl);
      if (pageUrl === '/order-list') await app.reload();
    }
    expect(await app.routes()).toEqual(['Home', 'Item']);
  });

  test('after a logout, back returns only to the linked item, and the browser stores no data of the user', async ({
    app,
  }) => {
    const getStoredData = () =>
      app.frame.evaluate(() => JSON.stringify([window.history.state, sessionStorage]));
    await app.open('BindPhone', { mobile: '13800000001' });
    for (const route of ['OrderList', 'UserSetting']) await app.open(route);
    expect(await getStoredData()).toContain('13800000001');
    await app.tap('退出登录');
    await app.tap('确定');
    expect(await app.routes()).toEqual(['Home']);
    expect(await getStoredData()).not.toContain('13800000001');
    await app.back();
    await expect.poll(() => app.routes()).toEqual(['Home', 'Item']);
  });

  test('after a page with a `backRoute`, back still returns to the linked item', async ({ app }) => {
    await app.open('OrderList', { backRoute: { routeName: 'Me' } });
    await app.back();
    expect(await app.routes()).toEqual(['Me']);
    await app.back();
    expect(await app.routes()).toEqual(['Home', 'Item']);
  });

  test('the URL still matches the screen after many quick steps through the history', async ({
    app,
    page,
  }) => {
    for (const route of Object.keys(paths)) await app.open(route);
    await app.frame.evaluate(async () => {
      for (const steps of [-1, -1, -2, 1, 1, -1, 2, -3, 1]) {
        window.history.go(steps);
        await new Promise((resolve) => setTimeout(resolve, 15));
      }
    });
    await app.settled();
    const [shown = ''] = (await app.routes()).slice(-1);
    expect(getUrl(page)).toBe(paths[shown]);
  });

  test('back closes an open sheet first, and the arrow in the header opens the home page', async ({
    app,
  }) => {
    await app.tap('立即购买');
    await app.back();
    await expect(app.frame.getByText('确定', { exact: true })).toBeHidden();
    expect(await app.routes()).toEqual(['Home', 'Item']);
    await app.tap('返回');
    expect(await app.routes()).toEqual(['Home']);
    await app.waitForText('限时秒杀');
  });
});

test.describe("with a friend's link", () => {
  test.use({ link: '/item?itemId=10102&shareId=U1002' });

  test('a guest who buys the linked item logs in and gets the variant that was selected', async ({ app }) => {
    await app.tap('立即购买');
    await app.tap('曜石灰');
    await app.tap('确定');
    await logInByCode(app, '13800000001');
    await app.waitForText('曜石灰/558升');
    await app.back();
    await app.tap('确定离开');
    await app.waitForText('曜石灰,558升1件');
  });
});

for (const page of ['/item?itemId=10102&', '/special_activity_page/summer?', '/?']) {
  test.describe(`with an employee's link to ${page}`, () => {
    test.use({ link: `${page}shareId=U1002&isCsd=true` });

    test("a visitor's next visit still counts for the employee who shared a link with them", async ({
      app,
      backend,
    }) => {
      const tracked = () =>
        backend.server.state.recordedRequests
          .filter(({ path }) => path === '/api/quorvel/share/track/v2')
          .map(({ query }) => query);
      await app.settled();
      expect(tracked()).toContainEqual({ shareId: 'U1002', isCsd: 'true' });
      backend.server.state.recordedRequests.length = 0;
      await app.start(backend.url);
      await app.settled();
      expect(tracked()).toContainEqual({ shareId: 'U1002', isCsd: 'true' });
    });
  });
}

test('the name of a campaign is the page title while the campaign is shown', async ({ app, page }) => {
  await app.open('DesignPage', { pageSrc: 'summer' });
  await expect.poll(() => page.title()).toBe('清凉一夏');
  await app.open('Cart');
  expect(await page.title()).toBe('曜岑商城-权威官网 汇聚精品');
});

test('back skips a campaign page that has redirected to the home page', async ({ app, backend, page }) => {
  await app.open('Category');
  backend.addFault('GET /wechat/api/design/find/13 402');
  await page.evaluate(() => void window.app.open('DesignPage', { pageId: 13 }));
  await expect.poll(() => getUrl(page)).toBe('/');
  await app.waitForText('限时秒杀');
  await page.goBack();
  await expect.poll(() => getUrl(page)).toBe('/category');
  await app.waitForText('酒柜');
});

test('a guest who is redirected to the login can go back, even after a reload', async ({ app }) => {
  await app.open('Category');
  await app.open('SellerBill');
  expect(await app.routes()).toEqual(['Category', 'SellerBill', 'Login']);
  await app.reload();
  await app.back();
  await app.back();
  expect(await app.routes()).toEqual(['Category']);
});

test("history entries of an older app version don't prevent the page from opening", async ({
  app,
  backend,
}) => {
  await app.start(`${backend.url}/item?itemId=10102`);
  const damages = [
    () => window.history.replaceState({ key: 'x1' }, ''),
    () => {
      for (const [key, text] of Object.entries(sessionStorage))
        sessionStorage.setItem(key, text.replaceAll('"Item"', '"Gone"'));
    },
  ];
  for (const damage of damages) {
    await app.frame.evaluate(damage);
    await app.reload();
    expect(await app.routes()).toEqual(['Home', 'Item']);
  }
});

test('the host app is notified when the user goes back from the first page', async ({
  app,
  page,
  backend,
}) => {
  const signals: number[] = [];
  await page.exposeFunction('send_backSignal_dorvinka', (code: number) => signals.push(code));
  await app.start(`${backend.url}/item?itemId=10102`);
  await app.tap('已售2317台');
  await app.open('Item', { itemId: 10101 });
  await app.back();
  expect(signals).toEqual([]);
  await app.back();
  expect(signals).toEqual([666]);
  await app.open('Item', { itemId: 10101 });
  await app.back();
  expect([await app.routes(), signals]).toEqual([['Home', 'Item'], [666]]);
});

test.describe('with a link to a page that needs a login', () => {
  test.use({ link: '/QCodeList' });

  test('a guest reaches the linked page after logging in, even if the login form was reloaded', async ({
    app,
  }) => {
    await expect.poll(() => app.routes()).toEqual(['Home', 'QCodeList', 'Login']);
    await app.reload();
    await logInByCode(app, '13800000001');
    expect(await app.routes()).toEqual(['Home', 'QCodeList']);
    await app.waitForText('曜岑亲友码');
  });
});

test('after a login by URL, back skips the login form', async ({ app, backend, page }) => {
  await app.open('Category');
  await app.start(`${backend.url}/login`);
  await logInByCode(app, '13800000001');
  expect(await app.routes()).toEqual(['Home']);
  await page.goBack();
  await expect.poll(() => getUrl(page)).toBe('/category');
});

test.describe('with a link to an order', () => {
  test.use({ link: `/order-detail?orderId=${TEST_ORDERS.paid}` });

  test('a guest reaches the linked order after logging in, even if the page was reloaded', async ({
    app,
  }) => {
    await app.reload();
    await logInByCode(app, '13800000001');
    expect(await app.routes()).toEqual(['Home', 'OrderDetail']);
    await app.waitForText('请在周末送货，谢谢');
    await app.reload();
    await app.waitForText('请在周末送货，谢谢');
    await app.back();
    expect(await app.routes()).toEqual(['Home']);
  });
});

test.describe('logged in', () => {
  test.use({ as: '13800000001' });

  test('a user whose session has expired continues on the same page after logging in', async ({
    app,
    backend,
  }) => {
    await app.open('Cart');
    await app.open('OrderList');
    backend.server.state.sessions.clear();
    await app.reload();
    await logInByCode(app, '13800000001');
    expect(await app.routes()).toEqual(['Home', 'OrderList']);
    await app.back();
    expect(await app.routes()).toEqual(['Cart']);
  });

  test('a tap next to the digits of a quantity focuses the field', async ({ app }) => {
    await app.open('Cart');
    const quantity = app.frame.getByRole('textbox', { name: '数量' }).first();
    for (const x of [4, 36]) {
      await quantity.tap({ position: { x, y: 13 }, timeout: 5000 });
      await expect(quantity).toBeFocused();
      await quantity.blur();
    }
  });

  test('after requesting a refund, back never returns to the form', async ({ app }) => {
    await app.open('SaleService', { operate: 'refundApply', orderId: TEST_ORDERS.paid, orderType: 1 });
    await app.tap('请选择');
    await app.tap('不想要了');
    await app.tap('提交');
    await app.waitForText('我的订单');
    await app.reload();
    await app.back();
    expect(await app.routes()).toEqual(['Me']);
  });
});

test.describe('with a login token in the URL', () => {
  test.use({ link: '/me?token=login-13800000001&salespersonCode=1&phone=13800000001' });

  test('a login token logs the user in and is removed from the URL', async ({ app, page }) => {
    expect(page.url()).not.toContain('token');
    expect(await app.routes()).toEqual(['Me']);
    await app.waitForText('林小满');
    await app.reload();
    await app.waitForText('林小满');
    expect(await app.frame.evaluate(() => JSON.stringify([sessionStorage, localStorage]))).not.toMatch(
      /login-1380|accessToken/,
    );
  });

  test('a login token reloads the home page for its user, even if the first login check fails', async ({
    app,
    backend,
    page,
  }) => {
    await page.context().clearCookies();
    backend.addFault('GET /api/user/hasLogin 500');
    await app.start(`${backend.url}/?token=login-13800000002`);
    backend.server.state.faults.length = 0;
    const getHomeRefreshCount = () =>
      app.frame.evaluate(() => {
        document.dispatchEvent(new Event('visibilitychange'));
        return window.app.getState().home.forceFreshCount;
      });
    await expect.poll(getHomeRefreshCount).toBe(1);
  });

  test('an item that is opened with a login token shows the price for its user', async ({
    app,
    backend,
    page,
  }) => {
    await page.context().clearCookies();
    backend.addFault('GET /api/user/hasLogin 300ms');
    backend.addFault('GET /api/quorvel/item/* 800ms');
    await app.start(`${backend.url}/item?itemId=${TEST_ITEMS.staffPurchase}&token=login-13800000002`);
    await app.waitForText('立即尊享');
  });
});

test.describe("in a browser that can't share", () => {
  test.use({ as: '13800000001', link: '/item?itemId=10102', permissions: ['clipboard-write'] });

  test("the share button copies the link if the browser can't share", async ({ app }) => {
    await app.tap('分享');
    await app.waitForText('已复制');
  });
});

test.describe('while an order is being placed on a slow connection', () => {
  test.use({ as: '13800000001', link: '/item?itemId=10102' });

  let release: () => void;

  test.beforeEach(async ({ app, backend }) => {
    await app.tap('立即购买');
    await app.tap('确定');
    release = backend.holdResponse('POST /api/quorvel/order', { isHandledBeforeDelay: true });
    const isSent = app.page.waitForRequest('**/api/quorvel/order');
    await app.frame.getByText('提交订单').click();
    await isSent;
  });

  test('reloading the checkout while an order is being placed finds that order instead of placing another one', async ({
    app,
  }) => {
    await app.reload();
    release();
    await app.tap('查看订单');
    await app.waitForText('待付款');
  });

  test('reloading the checkout just as the response arrives opens the cashier', async ({ app, page }) => {
    await page.route('**/PreOrder', async (route) => {
      release();
      await expect.poll(() => page.url()).toContain('/cashier/');
      await route.continue();
    });
    await app.reload();
    await app.waitForText('选择支付方式');
  });

  test('the cashier opens even if the user was about to leave the checkout', async ({ app, page }) => {
    await page.goBack();
    await app.waitForText('确认离开下单？');
    release();
    await app.waitForText('收银台');
    await expect(app.frame.getByText('确认离开下单？')).toBeHidden();
  });
});

test.describe('in a wide window', () => {
  test.use({
    as: '13800000001',
    link: '/item?itemId=10102',
    viewport: { width: 1280, height: 960 },
  });

  test('reloading the checkout keeps the order, its selections and the browser history', async ({
    app,
    page,
  }) => {
    await app.tap('立即购买');
    await app.tap('确定');
    await app.tap('收件人：');
    await app.tap('林小满');
    await app.tap('开具发票');
    await app.tap('增值税发票');
    await app.reload();
    await app.waitForText('收件人：林小满');
    await app.waitForText('增值税发票');
    await page.goBack();
    await app.tap('确定离开');
    expect(await app.routes()).toEqual(['Home', 'Item']);
  });
});

test.describe('with an order from the cart', () => {
  test.use({ as: '13800000004', link: '/item?itemId=10102' });

  test('reloading the checkout keeps the gift that was selected in the cart', async ({ app }) => {
    await app.tap('加入购物车');
    await app.tap('确定');
    await app.tap('购物车');
    await app.tap('去结算');
    await app.reload();
    await app.waitForText('订单确认');
    await app.waitForText('麦饭石平底锅');
  });
});

test.describe('with a link to the coupons', () => {
  test.use({ as: '13800000001', link: '/Coupons' });

  test('a coupon that is claimed after a reload appears on the previous page', async ({ app }) => {
    await app.waitForText('未使用 (2)');
    await app.tap('去领券中心');
    await app.reload();
    await app.tap('点击领取');
    await app.tap('返回');
    await app.waitForText('未使用 (3)');
  });
});

test.describe('with a link to an article', () => {
  test.use({
    link: '/ArticleDetail?id=9102&shareId=U1003',
    permissions: ['clipboard-read', 'clipboard-write'],
  });

  test('a guest who logs in to share an article shares it under their own ID', async ({ app, page }) => {
    await app.open('Cart');
    await app.back();
    await app.tap('分享');
    await app.back();
    expect(await app.routes()).toEqual(['Home', 'ArticleDetail']);
    await app.tap('分享');
    await logInByCode(app, '13800000002');
    await app.tap('分享');
    await app.tap('分享链接');
    await app.waitForText('已复制');
    const link = await page.evaluate(() => navigator.clipboard.readText());
    expect(link).toMatch(/\/ArticleDetail\?id=9102&shareId=U1002$/);
  });
});

test('item images and flash sales can be dragged with the mouse', async ({ app, page }) => {
  const dragLeft = async (y: number) => {
    await page.mouse.move(300, y);
    await page.mouse.down();
    await page.mouse.move(100, y, { steps: 10 });
    await page.mouse.up();
  };
  const sale = page.getByText('限时秒杀').locator('xpath=../..');
  const firstItem = sale.locator('img').first();
  const [before, box] = [await firstItem.boundingBox(), await sale.boundingBox()];
  await dragLeft((box?.y ?? 0) + 100);
  expect((await firstItem.boundingBox())?.x).toBe((before?.x ?? 0) - 200);

  await app.open('Item', { itemId: 10102 });
  await dragLeft(200);
  await expect(page.getByLabel('图片2', { exact: true })).toBeInViewport({ ratio: 1 });
  await expect(page.getByLabel('关闭')).toHaveCount(0);
});

test.describe('with an exchange code in the URL', () => {
  test.use({ as: '13800000001', link: '/exchange-gift?code=GIFT6000' });

  test('an exchange code in the URL is redeemed once, even if the page is reloaded', async ({
    app,
    backend,
  }) => {
    await app.waitForText('领取成功');
    await app.reload();
    await app.waitForText('赠品兑换');
    const claims = backend.server.state.recordedRequests.filter(({ path }) =>
      path.endsWith('/certificates/code'),
    );
    expect(claims).toHaveLength(1);
  });
});
