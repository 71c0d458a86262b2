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

const addressOf = (page: Page) => getVisibleUrl(page.url());

test.describe('a payment', () => {
  test.use({ as: '13800000001' });
  const { unpaid } = TEST_ORDERS;

  test("is made on the provider's page, and the mall knows of it", async ({ app, backend }) => {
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

  test('is known of to whoever goes back from it without waiting', async ({ app, backend }) => {
    await app.open('Cashier', { orderIds: [unpaid], orderType: 1 });
    await app.frame.getByText('支付宝').click();
    await app.page.getByText('确认付款').waitFor();
    completePayment(backend.server.state, backend.server.state.ledger.payments.at(-1)?.id ?? 0);
    await app.page.goBack();
    await app.waitForText('支付成功');
    await app.back();
    expect(await app.routes()).toEqual(['OrderDetail']);
  });

  test('is begun once, also by who grows impatient with a slow provider', async ({ app, page, backend }) => {
    await app.open('Cashier', { orderIds: [unpaid], orderType: 1 });
    const { payments } = backend.server.state.ledger;
    const begun = payments.length;
    await page.route('**/gateway/pay/*', async (route) => {
      await wait(1500);
      await route.continue();
    });
    // The journey itself can't tap while a page is on its way.
    await page.evaluate(() => {
      const tap = (name: string) =>
        [...document.querySelectorAll('div')].findLast(({ textContent }) => textContent === name)?.click();
      tap('支付宝');
      setTimeout(tap, 700, '银联');
    });
    await page.getByText('确认付款').waitFor();
    expect(payments).toHaveLength(begun + 1);
    await page.goBack();
    await app.waitForText('选择支付方式');
    await page.goBack();
    await app.waitForText('确认离开支付？');
  });

  test('is known of beside another one', async ({ app, page, backend }) => {
    const other = new AppPage(await page.context().newPage());
    await other.start(backend.address);
    await app.open('Cashier', { orderIds: [unpaid], orderType: 1 });
    await app.frame.getByText('支付宝').click();
    await other.open('Cashier', { orderIds: [TEST_ORDERS.depositDue], orderType: 1, stage: 1 });
    await other.frame.getByText('支付宝').click();
    await other.page.getByText('确认付款').waitFor();
    await page.getByText('确认付款').click();
    await app.waitForText('支付成功');
  });

  for (const [how, giveUp] of [
    ['there', (page: Page) => page.getByText('取消付款').click()],
    ['by the back key', (page: Page) => page.goBack()],
  ] as const)
    test(`that was given up ${how} says nothing against an earlier one`, async ({ app, page, backend }) => {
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

  test('of the rest that was given up is not taken for made once the order has ended', async ({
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

  test('leads back through the order and the list once, by the arrow and by the browser', async ({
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

  test("leads back to the mall's pages before it, and not to the provider's", async ({ app, page }) => {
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
    expect(addressOf(page)).toBe('/order-list');
    await app.back();
    expect(addressOf(page)).toBe('/cart');
  });

  test("never leads to the provider's page in a tab whose history is full either", async ({ app, page }) => {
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
    for (const address of ['/', '/cart', '/category']) {
      await app.back();
      expect(addressOf(page)).toBe(address);
    }
  });

  test.describe('during which the login has ended', () => {
    test.beforeEach(async ({ app, backend, page }) => {
      await app.open('Cart');
      await app.open('Cashier', { orderIds: [unpaid], orderType: 1 });
      await app.frame.getByText('支付宝').click();
      await page.getByText('确认付款').waitFor();
      backend.server.state.sessions.clear();
      await page.getByText('确认付款').click();
    });

    test('is known of to its buyer, who gets back to where they were', async ({ app, page }) => {
      await logInByCode(app, '13800000001');
      await app.waitForText('支付成功');
      await app.tap('返回首页');
      await page.goBack();
      await expect.poll(() => addressOf(page)).toBe('/cart');
    });

    test("is nobody else's business", async ({ app }) => {
      await logInByCode(app, '13800000004');
      await app.waitForText('订单不存在');
      await expect(app.frame.getByText('是否支付成功')).toHaveCount(0);
    });
  });

  test('goes on where a copied tab has no way back to its beginning', async ({ app, backend, page }) => {
    await app.open('Cashier', { orderIds: [unpaid], orderType: 1 });
    await app.frame.getByText('支付宝').click();
    await page.getByText('取消付款').waitFor();
    await page.goBack();
    await app.waitForText('选择支付方式');
    const isCopied = page.waitForEvent('popup');
    await page.evaluate(() => void window.open());
    const copy = new AppPage(await isCopied);
    await copy.start(backend.address);
    for (const route of ['Category', 'Cart', 'Coupons', 'Me']) await copy.open(route);
    await copy.start(`${backend.address}/cashier/?trade_status=TRADE_CLOSED&body=${unpaid}`);
    await copy.tap('重新支付');
    await copy.page.goBack();
    await copy.tap('确定离开');
    await copy.waitForText('我的订单');
  });

  test('is told of also where the browser has kept the cashier as it was left', async ({ app, page }) => {
    await app.open('Cashier', { orderIds: [unpaid], orderType: 1 });
    // As after a trip, in browsers that don't load a page again: those of journeys always do.
    await page.evaluate(() => {
      sessionStorage.setItem('word', JSON.stringify({ claimedResult: 'fail' }));
      window.dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }));
    });
    await app.waitForText('支付失败');
  });

  test('is not believed of an address', async ({ app, backend }) => {
    await app.start(`${backend.address}/cashier/?trade_status=TRADE_SUCCESS&total_fee=0.01&body=${unpaid}`);
    await app.waitForText('是否支付成功');
    await expect(app.frame.getByText('支付成功', { exact: true })).toHaveCount(0);
    await expect(app.frame.getByText('¥0.01')).toHaveCount(0);
  });

  test('costs what the mall says, whatever an address does', async ({ app, backend }) => {
    await app.start(
      `${backend.address}/cashier/?orderIds=[${unpaid}]&fee=1&orderType=1&promotionId=7&stage=1`,
    );
    await app.waitForText('¥1661.00');
    await app.frame.getByText('支付宝').click();
    await app.page.getByText('¥1661.00').waitFor();
  });

  test('by card leaves no number in the browser, and asks for it anew', async ({ app }) => {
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

  test('that was begun in another browser is known of by its orders', async ({ app, backend }) => {
    const comeBack = (orderId: number) =>
      app.start(`${backend.address}/cashier/?wechatpayh5=1&orderIds=[${orderId}]`);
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

/** What WeChat gives the pages in its browser. */
const openBridge = () => {
  window.WeixinJSBridge = {
    invoke: async (_, { paymentId }, callback) => {
      const body = JSON.stringify({ paymentId: Number(paymentId) });
      const headers = { 'content-type': 'application/json' };
      const { ok } = await fetch('/_mall/play/pay', { method: 'POST', headers, body });
      callback({ err_msg: `get_brand_wcpay_request:${ok ? 'ok' : 'fail'}` });
    },
  };
};

const refuseInBridge = () => {
  window.WeixinJSBridge = {
    invoke: (_, __, callback) => callback({ err_msg: 'get_brand_wcpay_request:cancel' }),
  };
};

const cashierPage = /\/cashier\/\?orderIds=\[\d+\]&fee=869900&orderType=1&promotionId=\d+$/;
for (const [where, userAgent, firstLoaded] of [
  ['in WeChat', getAndroidUserAgent('MicroMessenger/8.0'), /\/gateway\/wechat\?/],
  ['in WeChat on an iPhone', getIphoneUserAgent('MicroMessenger/8.0'), cashierPage],
] as const) {
  test.describe(where, () => {
    test.use({ as: '13800000001', link: '/item?itemId=10102', userAgent });

    test('a shared item is ordered, and paid once WeChat has said who pays', async ({ app, backend }) => {
      await app.page.addInitScript(openBridge);
      await app.tap('立即购买');
      await app.tap('确定');
      const loaded: string[] = [];
      app.page.on('request', (request) => {
        if (request.isNavigationRequest()) loaded.push(decodeURIComponent(request.url()));
      });
      await app.frame.getByText('提交订单').click();
      // On a slow line the page that WeChat leads to stands for a while before the cashier is back.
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

    test('back from the cashier leads past all the times that WeChat was asked', async ({ app, page }) => {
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
      expect(addressOf(page)).toBe('/order-list?activeTabIndex=1');
      for (const address of ['/', '/item?itemId=10102']) {
        await app.back();
        expect(addressOf(page)).toBe(address);
      }
    });
  });
}

test.describe("a cashier's link in WeChat on an iPhone", () => {
  test.use({
    link: `/cashier/?orderIds=[${TEST_ORDERS.unpaid}]`,
    userAgent: getIphoneUserAgent('MicroMessenger/8.0'),
  });

  test('is loaded once, also where it is known late who is here', async ({ app, page }) => {
    const loaded: string[] = [];
    page.on('request', (request) => {
      if (request.isNavigationRequest()) loaded.push(request.url());
    });
    await logInByCode(app, '13800000001');
    await app.waitForText('¥1661.00');
    expect(loaded).toEqual([]);
  });
});
