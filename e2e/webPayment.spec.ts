import type { Page } from '@playwright/test';
import { formatDate } from 'app/core/format/date';
import { wait } from 'app/core/wait';
import { findOrder } from 'backend/domain/ledger';
import { completePayment } from 'backend/domain/payments/pay';
import { TEST_ORDERS } from 'backend/domain/seedOrders/testOrders';
import { AppPage } from '../scripts/browser/AppPage';
import { getAndroidUserAgent, getIphoneUserAgent } from '../scripts/browser/browserSetup';
import { getVisibleUrl } from '../scripts/localServer';
import { expect, test } from './fixtures';
import { logInByCode } from './logInByCode';

test.use({ edition: 'web' });

const getUrl = (page: Page) => getVisibleUrl(page.url());

test.describe('with an unpaid order', () => {
  test.use({ as: '13800000001' });
  const { unpaid } = TEST_ORDERS;

  test("after cancelling a payment, the user pays on another provider's page and sees the result", async ({
    app,
    backend,
  }) => {
    await app.open('Cashier', { orderIds: [unpaid], orderType: 1 });
    await app.frame.getByText('支付宝').click();
    await app.page.getByText('取消付款').click();
    await app.waitForText('支付失败');
    await app.tap('重新支付');
    await app.frame.getByText('银联').click();
    await app.page.getByText('确认付款').click();
    await app.waitForText('支付成功');
    expect(app.page.url()).not.toContain('wechatpayh5');
    await app.reload();
    await app.waitForText('支付成功');
    await app.waitForText(formatDate(findOrder(backend.server.state.ledger, unpaid).placedAt, 'Y-M-D h:m'));
    await app.tap('返回首页');
    await app.waitForText('限时秒杀');
    await app.page.goBack();
    await expect.poll(() => app.page.url()).toBe('about:blank');
  });

  test("going back from the provider's page shows the result of the payment", async ({ app, backend }) => {
    await app.open('Cashier', { orderIds: [unpaid], orderType: 1 });
    await app.frame.getByText('支付宝').click();
    await app.page.getByText('确认付款').waitFor();
    completePayment(backend.server.state, backend.server.state.ledger.payments.at(-1)?.id ?? 0);
    await app.page.goBack();
    await app.waitForText('支付成功');
    await app.back();
    expect(await app.routes()).toEqual(['OrderDetail']);
  });

  test('tapping a second provider while the first one is loading starts only one payment', async ({
    app,
    page,
    backend,
  }) => {
    await app.open('Cashier', { orderIds: [unpaid], orderType: 1 });
    const { payments } = backend.server.state.ledger;
    const paymentCount = payments.length;
    await page.route('**/gateway/pay/*', async (route) => {
      await wait(1500);
      await route.continue();
    });
    // Playwright waits while a page is loading, so press the buttons from within the page.
    await page.evaluate(() => {
      const tap = (name: string) =>
        [...document.querySelectorAll('div')].findLast(({ textContent }) => textContent === name)?.click();
      tap('支付宝');
      setTimeout(tap, 700, '银联');
    });
    await page.getByText('确认付款').waitFor();
    expect(payments).toHaveLength(paymentCount + 1);
    await page.goBack();
    await app.waitForText('选择支付方式');
    await page.goBack();
    await app.waitForText('确认离开支付？');
  });

  test("a payment's result is shown even if another payment was started in a second tab", async ({
    app,
    page,
    backend,
  }) => {
    const other = new AppPage(await page.context().newPage());
    await other.start(backend.url);
    await app.open('Cashier', { orderIds: [unpaid], orderType: 1 });
    await app.frame.getByText('支付宝').click();
    await other.open('Cashier', { orderIds: [TEST_ORDERS.depositDue], orderType: 1, stage: 1 });
    await other.frame.getByText('支付宝').click();
    await other.page.getByText('确认付款').waitFor();
    await page.getByText('确认付款').click();
    await app.waitForText('支付成功');
  });

  for (const [how, giveUp] of [
    ["on the provider's page", (page: Page) => page.getByText('取消付款').click()],
    ['with the back button', (page: Page) => page.goBack()],
  ] as const)
    test(`a completed payment is shown as successful, even if the next one is cancelled ${how}`, async ({
      app,
      page,
      backend,
    }) => {
      await app.open('Cashier', { orderIds: [unpaid], orderType: 1 });
      await app.frame.getByText('支付宝').click();
      await page.getByText('确认付款').waitFor();
      const earlier = backend.server.state.ledger.payments.at(-1)?.id ?? 0;
      await page.goBack();
      await app.frame.getByText('支付宝').click();
      await page.getByText('取消付款').waitFor();
      completePayment(backend.server.state, earlier);
      await giveUp(page);
      await app.waitForText('支付成功');
    });

  test("a cancelled final payment doesn't count as successful if the order was cancelled in the meantime", async ({
    app,
    page,
    backend,
  }) => {
    await app.open('Cashier', { orderIds: [TEST_ORDERS.finalDue], orderType: 1, stage: 2 });
    await app.frame.getByText('支付宝').click();
    await page.getByText('取消付款').waitFor();
    findOrder(backend.server.state.ledger, TEST_ORDERS.finalDue).timestamps.cancelled =
      backend.server.state.now();
    await page.getByText('取消付款').click();
    await app.waitForText('支付失败');
  });

  test('after a payment, back returns through the order and the order list only once', async ({
    app,
    page,
  }) => {
    await app.open('Me');
    await app.open('OrderList');
    await app.open('OrderDetail', { orderId: unpaid });
    await app.open('Cashier', { orderIds: [unpaid], orderType: 1 });
    await app.frame.getByText('支付宝').click();
    await page.getByText('确认付款').click();
    await app.tap('查看订单');
    await app.tap('返回');
    expect(await app.routes()).toEqual(['OrderDetail', 'OrderList']);
    for (const route of ['Home', 'Me']) {
      await app.back();
      expect(await app.routes()).toEqual([route]);
    }
  });

  test("after a payment, back returns to earlier pages of the app and skips the provider's page", async ({
    app,
    page,
  }) => {
    await app.open('Cart');
    await app.open('OrderList');
    await app.open('Cashier', { orderIds: [unpaid], orderType: 1 });
    await app.frame.getByText('支付宝').click();
    await page.getByText('确认付款').click();
    await app.tap('返回首页');
    await page.goForward();
    await app.waitForText('限时秒杀');
    await page.goBack();
    await app.back();
    expect(getUrl(page)).toBe('/order-list');
    await app.back();
    expect(getUrl(page)).toBe('/cart');
  });

  test("back skips the provider's page even if the tab's history is full", async ({ app, page }) => {
    await page.evaluate(async () => {
      const open = window.app.open as (route: string) => Promise<boolean>;
      while (window.history.length < 50) for (const route of ['Category', 'Cart']) await open(route);
    });
    await app.open('OrderList');
    await app.open('Cashier', { orderIds: [unpaid], orderType: 1 });
    await app.frame.getByText('支付宝').click();
    await page.getByText('取消付款').click();
    await app.tap('重新支付');
    await page.goBack();
    await app.tap('确定离开');
    for (const url of ['/', '/cart', '/category']) {
      await app.back();
      expect(getUrl(page)).toBe(url);
    }
  });

  test.describe('with a session that expires during the payment', () => {
    test.beforeEach(async ({ app, backend, page }) => {
      await app.open('Cart');
      await app.open('Cashier', { orderIds: [unpaid], orderType: 1 });
      await app.frame.getByText('支付宝').click();
      await page.getByText('确认付款').waitFor();
      backend.server.state.sessions.clear();
      await page.getByText('确认付款').click();
    });

    test('a buyer whose session expired during a payment sees its result after logging in, and can go back', async ({
      app,
      page,
    }) => {
      await logInByCode(app, '13800000001');
      await app.waitForText('支付成功');
      await app.tap('返回首页');
      await page.goBack();
      await expect.poll(() => getUrl(page)).toBe('/cart');
    });

    test("after a buyer's session has expired, another user who logs in doesn't see the payment", async ({
      app,
    }) => {
      await logInByCode(app, '13800000004');
      await app.waitForText('订单不存在');
      await expect(app.frame.getByText('是否支付成功')).toHaveCount(0);
    });
  });

  test('leaving the cashier works in a copied tab, although its history starts on another page', async ({
    app,
    backend,
    page,
  }) => {
    await app.open('Cashier', { orderIds: [unpaid], orderType: 1 });
    await app.frame.getByText('支付宝').click();
    await page.getByText('取消付款').waitFor();
    await page.goBack();
    await app.waitForText('选择支付方式');
    const isCopied = page.waitForEvent('popup');
    await page.evaluate(() => void window.open());
    const copy = new AppPage(await isCopied);
    await copy.start(backend.url);
    for (const route of ['Category', 'Cart', 'Coupons', 'Me']) await copy.open(route);
    await copy.start(`${backend.url}/cashier/?trade_status=TRADE_CLOSED&body=${unpaid}`);
    await copy.tap('重新支付');
    await copy.page.goBack();
    await copy.tap('确定离开');
    await copy.waitForText('我的订单');
  });

  test('the result is shown even if the browser restores the cashier from its back/forward cache', async ({
    app,
    page,
  }) => {
    await app.open('Cashier', { orderIds: [unpaid], orderType: 1 });
    // Simulate the back/forward cache, because the browser that runs these tests always reloads pages.
    await page.evaluate(() => {
      sessionStorage.setItem('word', JSON.stringify({ claimedResult: 'fail' }));
      window.dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }));
    });
    await app.waitForText('支付失败');
  });

  test("a URL that claims a successful payment isn't trusted", async ({ app, backend }) => {
    await app.start(`${backend.url}/cashier/?trade_status=TRADE_SUCCESS&total_fee=0.01&body=${unpaid}`);
    await app.waitForText('是否支付成功');
    await expect(app.frame.getByText('支付成功', { exact: true })).toHaveCount(0);
    await expect(app.frame.getByText('¥0.01')).toHaveCount(0);
  });

  test('the amount comes from the server, even if the URL contains another one', async ({ app, backend }) => {
    await app.start(`${backend.url}/cashier/?orderIds=[${unpaid}]&fee=1&orderType=1&promotionId=7&stage=1`);
    await app.waitForText('¥1661.00');
    await app.frame.getByText('支付宝').click();
    await app.page.getByText('¥1661.00').waitFor();
  });

  test("the browser doesn't store the number of a bank card, so it has to be entered again after a reload", async ({
    app,
  }) => {
    await app.open('GoldUnion', { orderIds: [unpaid], fee: 166100 });
    await app.type('信用卡/储蓄卡', '6222020000000001');
    await app.tap('下一步');
    await app.open('BankList');
    expect(await app.frame.evaluate(() => JSON.stringify(sessionStorage))).not.toContain('6222');
    await app.back();
    await app.waitForText('中国工商银行');
    await app.reload();
    await app.tap('确认付款');
    await app.waitForText('请输入银行卡号');
  });

  test('the result of a payment from another browser is found by the IDs of its orders', async ({
    app,
    backend,
  }) => {
    const comeBack = (orderId: number) =>
      app.start(`${backend.url}/cashier/?wechatpayh5=1&orderIds=[${orderId}]`);
    await comeBack(TEST_ORDERS.paid);
    await app.waitForText('支付成功');
    await comeBack(TEST_ORDERS.finalDue);
    await app.tap('重新支付');
    await app.waitForText('¥11759.00');
    await app.frame.getByText('银联').click();
    await app.page.getByText('确认付款').click();
    await app.waitForText('支付成功');
  });
});

/** The API that WeChat provides in its browser. Here all payments succeed. */
const openBridge = () => {
  window.WeixinJSBridge = {
    invoke: async (_, { paymentId }, callback) => {
      const body = JSON.stringify({ paymentId: Number(paymentId) });
      const headers = { 'content-type': 'application/json' };
      const { ok } = await fetch('/_backend/events/pay', { method: 'POST', headers, body });
      callback({ err_msg: `get_brand_wcpay_request:${ok ? 'ok' : 'fail'}` });
    },
  };
};

const refuseInBridge = () => {
  window.WeixinJSBridge = {
    invoke: (_, __, callback) => callback({ err_msg: 'get_brand_wcpay_request:cancel' }),
  };
};

const cashierPage = /\/cashier\/\?orderIds=\[\d+\]&orderType=1&promotionId=\d+$/;
for (const [where, userAgent, firstLoaded] of [
  ['in WeChat', getAndroidUserAgent('MicroMessenger/8.0'), /\/gateway\/wechat\?/],
  ['in WeChat on an iPhone', getIphoneUserAgent('MicroMessenger/8.0'), cashierPage],
] as const) {
  test.describe(where, () => {
    test.use({ as: '13800000001', link: '/item?itemId=10102', userAgent });

    test('the buyer of a shared item pays after WeChat has identified them', async ({ app, backend }) => {
      await app.page.addInitScript(openBridge);
      await app.tap('立即购买');
      await app.tap('确定');
      const loaded: string[] = [];
      app.page.on('request', (request) => {
        if (request.isNavigationRequest()) loaded.push(decodeURIComponent(request.url()));
      });
      await app.frame.getByText('提交订单').click();
      // Simulate a slow connection, on which the page that WeChat redirects to is visible before the cashier loads.
      const slowly = (isSlow: (url: URL) => boolean, milliseconds: number) =>
        app.page.route(isSlow, async (route) => {
          await wait(milliseconds);
          await route.continue();
        });
      await slowly(({ pathname, search }) => pathname === '/cashier/' && !search.includes('code='), 2500);
      await slowly(({ pathname }) => pathname.endsWith('/order/pay'), 500);
      await app.frame.getByText('微信', { exact: true }).click();
      await app.waitForText('返回首页');
      expect(backend.server.state.ledger.payments.at(-1)).toMatchObject({ channel: 'wechatpay-jsapi' });
      expect(app.page.url()).not.toContain('code');
      expect(loaded[0]).toMatch(firstLoaded);
    });

    test('back from the cashier skips all redirects to WeChat, even after several attempts', async ({
      app,
      page,
    }) => {
      await page.addInitScript(refuseInBridge);
      await page.evaluate(
        (id) => void window.app.open('Cashier', { orderIds: [id], orderType: 1 }),
        TEST_ORDERS.unpaid,
      );
      for (const _ of ['once', 'again']) {
        await app.frame.getByText('微信', { exact: true }).click();
        await app.frame.getByText('重新支付').click();
      }
      await page.goBack();
      await app.tap('确定离开');
      expect(getUrl(page)).toBe('/order-list?activeTabIndex=1');
      for (const url of ['/', '/item?itemId=10102']) {
        await app.back();
        expect(getUrl(page)).toBe(url);
      }
    });
  });
}

test.describe('with a link to the cashier in WeChat on an iPhone', () => {
  test.use({
    link: `/cashier/?orderIds=[${TEST_ORDERS.unpaid}]`,
    userAgent: getIphoneUserAgent('MicroMessenger/8.0'),
  });

  test("the cashier isn't reloaded after the login", async ({ app, page }) => {
    const loaded: string[] = [];
    page.on('request', (request) => {
      if (request.isNavigationRequest()) loaded.push(request.url());
    });
    await logInByCode(app, '13800000001');
    await app.waitForText('¥1661.00');
    expect(loaded).toEqual([]);
  });
});
