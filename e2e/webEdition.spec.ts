import type { Page } from '@playwright/test';
import { wait } from 'app/core/wait';
import { ORDER_CASES } from 'mall/records/book/cases';
import { settle } from 'mall/records/book/pay';
import { CASES } from 'mall/records/cases';
import { shownAddress } from '../scripts/address';
import { AppPage } from '../scripts/browser/AppPage';
import { appleAgent, phoneAgent } from '../scripts/browser/visitor';
import { expect, journey } from './journey';
import { logInByCode } from './logInByCode';

journey.use({ edition: 'web' });

const addressOf = (page: Page) => shownAddress(page.url());

const paths: Record<string, string> = {
  Category: '/category',
  Cart: '/cart',
  OrderList: '/order-list',
  Coupons: '/Coupons',
  Me: '/me',
};

journey.describe('a shared item', () => {
  journey.use({ as: '13800000001', link: '/item?itemId=10102&shareId=S3' });

  journey(
    'is the first page, and every page after it comes back, also after a reload',
    async ({ app, page }) => {
      expect(await app.routes()).toEqual(['Home', 'Item']);
      const visited = [addressOf(page)];
      const visit = async (route: string, params = {}) => {
        await app.open(route, params);
        visited.push(addressOf(page));
      };
      await visit('Item', { itemId: 10101 });
      await visit('Cart');
      await visit('OrderList');
      await visit('OrderDetail', { orderId: ORDER_CASES.paid });
      await visit('OrderDetail', { orderId: ORDER_CASES.sent });
      await visit('Me');
      expect(visited[0]).toBe('/item?itemId=10102&shareId=S3');

      for (const address of visited.slice(0, -1).reverse()) {
        await app.back();
        expect(addressOf(page)).toBe(address);
        if (address === '/order-list') await app.reload();
      }
      expect(await app.routes()).toEqual(['Home', 'Item']);
    },
  );

  journey('is all that back leads to once the member has logged out', async ({ app }) => {
    const kept = () => app.frame.evaluate(() => JSON.stringify([window.history.state, sessionStorage]));
    await app.open('BindPhone', { mobile: '13800000001' });
    for (const route of ['OrderList', 'UserSetting']) await app.open(route);
    expect(await kept()).toContain('13800000001');
    await app.tap('退出登录');
    await app.tap('确定');
    expect(await app.routes()).toEqual(['Home']);
    expect(await kept()).not.toContain('13800000001');
    await app.back();
    await expect.poll(() => app.routes()).toEqual(['Home', 'Item']);
  });

  journey('still lies before the page to which another one had its own way back', async ({ app }) => {
    await app.open('OrderList', { backRoute: { routeName: 'Me' } });
    await app.back();
    expect(await app.routes()).toEqual(['Me']);
    await app.back();
    expect(await app.routes()).toEqual(['Home', 'Item']);
  });

  journey('agrees with the stack after many quick steps', async ({ app, page }) => {
    for (const route of Object.keys(paths)) await app.open(route);
    await app.frame.evaluate(async () => {
      for (const steps of [-1, -1, -2, 1, 1, -1, 2, -3, 1]) {
        window.history.go(steps);
        await new Promise((resolve) => setTimeout(resolve, 15));
      }
    });
    await app.settled();
    const [shown = ''] = (await app.routes()).slice(-1);
    expect(addressOf(page)).toBe(paths[shown]);
  });

  journey('leaves the back button to what lies over it, and its arrow leads to the mall', async ({ app }) => {
    await app.tap('立即购买');
    await app.back();
    await expect(app.frame.getByText('确定', { exact: true })).toBeHidden();
    expect(await app.routes()).toEqual(['Home', 'Item']);
    await app.tap('返回');
    expect(await app.routes()).toEqual(['Home']);
    await app.sees('限时秒杀');
  });
});

journey.describe("a friend's link", () => {
  journey.use({ link: '/item?itemId=10102&shareId=U1002' });

  journey('leads a guest over the login to an order for what was chosen', async ({ app }) => {
    await app.tap('立即购买');
    await app.tap('曜石灰');
    await app.tap('确定');
    await logInByCode(app, '13800000001');
    await app.sees('曜石灰/558升');
    await app.back();
    await app.tap('确定离开');
    await app.sees('曜石灰,558升1件');
  });
});

for (const page of ['/item?itemId=10102&', '/special_activity_page/summer?', '/?']) {
  journey.describe(`an employee's link to ${page}`, () => {
    journey.use({ link: `${page}shareId=U1002&isCsd=true` });

    journey('counts for the next visit too', async ({ app, mall }) => {
      const tracked = () =>
        mall.server.state.asked
          .filter(({ path }) => path === '/api/quorvel/share/track/v2')
          .map(({ query }) => query);
      await app.settled();
      expect(tracked()).toContainEqual({ shareId: 'U1002', isCsd: 'true' });
      mall.server.state.asked.length = 0;
      await app.start(mall.address);
      await app.settled();
      expect(tracked()).toContainEqual({ shareId: 'U1002', isCsd: 'true' });
    });
  });
}

journey("a campaign's name is the page's, as long as it is shown", async ({ app, page }) => {
  await app.open('DesignPage', { pageSrc: 'summer' });
  await expect.poll(() => page.title()).toBe('清凉一夏');
  await app.open('Cart');
  expect(await page.title()).toBe('曜岑商城-权威官网 汇聚精品');
});

journey(
  'a campaign that has moved to the first page is not what back leads to',
  async ({ app, mall, page }) => {
    await app.open('Category');
    mall.addFault('GET /wechat/api/design/find/13 402');
    await page.evaluate(() => void window.app.open('DesignPage', { pageId: 13 }));
    await expect.poll(() => addressOf(page)).toBe('/');
    await app.sees('限时秒杀');
    await page.goBack();
    await expect.poll(() => addressOf(page)).toBe('/category');
    await app.sees('酒柜');
  },
);

journey('a guest who is sent to the login gets back out of it, also after a reload', async ({ app }) => {
  await app.open('Category');
  await app.open('SellerBill');
  expect(await app.routes()).toEqual(['Category', 'SellerBill', 'Login']);
  await app.reload();
  await app.back();
  await app.back();
  expect(await app.routes()).toEqual(['Category']);
});

journey('what an older build left in the history hinders nobody', async ({ app, mall }) => {
  await app.start(`${mall.address}/item?itemId=10102`);
  const leave = [
    () => window.history.replaceState({ key: 'x1' }, ''),
    () => {
      for (const [key, text] of Object.entries(sessionStorage))
        sessionStorage.setItem(key, text.replaceAll('"Item"', '"Gone"'));
    },
  ];
  for (const left of leave) {
    await app.frame.evaluate(left);
    await app.reload();
    expect(await app.routes()).toEqual(['Home', 'Item']);
  }
});

journey('back from the first page is told to the app that shows the mall', async ({ app, page, mall }) => {
  const told: number[] = [];
  await page.exposeFunction('send_backSignal_dorvinka', (code: number) => told.push(code));
  await app.start(`${mall.address}/item?itemId=10102`);
  await app.tap('已售2317台');
  await app.open('Item', { itemId: 10101 });
  await app.back();
  expect(told).toEqual([]);
  await app.back();
  expect(told).toEqual([666]);
  await app.open('Item', { itemId: 10101 });
  await app.back();
  expect([await app.routes(), told]).toEqual([['Home', 'Item'], [666]]);
});

journey.describe('a page that a guest is refused', () => {
  journey.use({ link: '/QCodeList' });

  journey('is there after the login, also when that was loaded anew', async ({ app }) => {
    await expect.poll(() => app.routes()).toEqual(['Home', 'QCodeList', 'Login']);
    await app.reload();
    await logInByCode(app, '13800000001');
    expect(await app.routes()).toEqual(['Home', 'QCodeList']);
    await app.sees('曜岑亲友码');
  });
});

journey(
  'the login that an address has opened lies behind whoever has logged in',
  async ({ app, mall, page }) => {
    await app.open('Category');
    await app.start(`${mall.address}/login`);
    await logInByCode(app, '13800000001');
    expect(await app.routes()).toEqual(['Home']);
    await page.goBack();
    await expect.poll(() => addressOf(page)).toBe('/category');
  },
);

journey.describe('an order', () => {
  journey.use({ link: `/order-detail?orderId=${ORDER_CASES.paid}` });

  journey('whose link a guest follows opens after the login, also after a reload', async ({ app }) => {
    await app.reload();
    await logInByCode(app, '13800000001');
    expect(await app.routes()).toEqual(['Home', 'OrderDetail']);
    await app.sees('请在周末送货，谢谢');
    await app.reload();
    await app.sees('请在周末送货，谢谢');
    await app.back();
    expect(await app.routes()).toEqual(['Home']);
  });
});

journey.describe('a shopper', () => {
  journey.use({ as: '13800000001' });

  journey('whose login has run out goes on where they were', async ({ app, mall }) => {
    await app.open('Cart');
    await app.open('OrderList');
    mall.server.state.sessions.clear();
    await app.reload();
    await logInByCode(app, '13800000001');
    expect(await app.routes()).toEqual(['Home', 'OrderList']);
    await app.back();
    expect(await app.routes()).toEqual(['Cart']);
  });

  journey('who has asked for their money never comes back to that form', async ({ app }) => {
    await app.open('SaleService', { operate: 'refundApply', orderId: ORDER_CASES.paid, orderType: 1 });
    await app.tap('请选择');
    await app.tap('不想要了');
    await app.tap('提交');
    await app.sees('我的订单');
    await app.reload();
    await app.back();
    expect(await app.routes()).toEqual(['Me']);
  });
});

journey.describe('a link with a login', () => {
  journey.use({ link: '/me?token=login-13800000001&salespersonCode=1&phone=13800000001' });

  journey('logs in, and leaves the address at once', async ({ app, page }) => {
    expect(page.url()).not.toContain('token');
    expect(await app.routes()).toEqual(['Me']);
    await app.sees('林小满');
    await app.reload();
    await app.sees('林小满');
    expect(await app.frame.evaluate(() => JSON.stringify([sessionStorage, localStorage]))).not.toMatch(
      /login-1380|accessToken/,
    );
  });

  journey(
    'has the home page drawn for them, also when the first check of it fails',
    async ({ app, mall, page }) => {
      await page.context().clearCookies();
      mall.addFault('GET /api/user/hasLogin 500');
      await app.start(`${mall.address}/?token=login-13800000002`);
      mall.server.state.faults.length = 0;
      const homesDrawn = () =>
        app.frame.evaluate(() => {
          document.dispatchEvent(new Event('visibilitychange'));
          return window.app.getState().home.forceFreshCount;
        });
      await expect.poll(homesDrawn).toBe(1);
    },
  );

  journey('opens an item at the price of whom it logs in', async ({ app, mall, page }) => {
    await page.context().clearCookies();
    mall.addFault('GET /api/user/hasLogin 300ms');
    mall.addFault('GET /api/quorvel/item/* 800ms');
    await app.start(`${mall.address}/item?itemId=${CASES.staffPurchase}&token=login-13800000002`);
    await app.sees('立即尊享');
  });
});

journey.describe('a browser without a share sheet', () => {
  journey.use({ as: '13800000001', link: '/item?itemId=10102', permissions: ['clipboard-write'] });

  journey('copies the link', async ({ app }) => {
    await app.tap('分享');
    await app.sees('已复制');
  });
});

journey.describe('an order on a slow line', () => {
  journey.use({ as: '13800000001', link: '/item?itemId=10102' });

  let answer: () => void;

  journey.beforeEach(async ({ app, mall }) => {
    await app.tap('立即购买');
    await app.tap('确定');
    answer = mall.hold('POST /api/quorvel/order', { isReadBefore: true });
    const isSent = app.page.waitForRequest('**/api/quorvel/order');
    await app.frame.getByText('提交订单').click();
    await isSent;
  });

  journey('is looked for, and not sent again, by whoever loads its page anew', async ({ app }) => {
    await app.reload();
    answer();
    await app.tap('查看订单');
    await app.sees('待付款');
  });

  journey('leads to the cashier whoever loads its page anew as the answer comes', async ({ app, page }) => {
    await page.route('**/PreOrder', async (route) => {
      answer();
      await expect.poll(() => page.url()).toContain('/cashier/');
      await route.continue();
    });
    await app.reload();
    await app.sees('选择支付方式');
  });

  journey('leads to the cashier also whoever was about to leave', async ({ app, page }) => {
    await page.goBack();
    await app.sees('确认离开下单？');
    answer();
    await app.sees('收银台');
    await expect(app.frame.getByText('确认离开下单？')).toBeHidden();
  });
});

journey.describe('a wide window', () => {
  journey.use({
    as: '13800000001',
    link: '/item?itemId=10102',
    viewport: { width: 1280, height: 960 },
  });

  journey('loaded anew still has the order, its address and the pages before it', async ({ app, page }) => {
    await app.tap('立即购买');
    await app.tap('确定');
    await app.tap('收件人：');
    await app.tap('林小满');
    await app.reload();
    await app.sees('收件人：林小满');
    await page.goBack();
    await app.tap('确定离开');
    expect(await app.routes()).toEqual(['Home', 'Item']);
  });
});

journey.describe('a page that was loaded anew', () => {
  journey.use({ as: '13800000001', link: '/Coupons' });

  journey('shows what it changed on the page before', async ({ app }) => {
    await app.sees('未使用 (2)');
    await app.tap('去领券中心');
    await app.reload();
    await app.tap('点击领取');
    await app.tap('返回');
    await app.sees('未使用 (3)');
  });
});

journey.describe('a shared article', () => {
  journey.use({
    link: '/ArticleDetail?id=9102&shareId=U1003',
    permissions: ['clipboard-read', 'clipboard-write'],
  });

  journey('is shared on in the name of who logs in for it', async ({ app, page }) => {
    await app.open('Cart');
    await app.back();
    await app.tap('分享');
    await app.back();
    expect(await app.routes()).toEqual(['Home', 'ArticleDetail']);
    await app.tap('分享');
    await logInByCode(app, '13800000002');
    await app.tap('分享');
    await app.tap('分享链接');
    await app.sees('已复制');
    const link = await page.evaluate(() => navigator.clipboard.readText());
    expect(link).toMatch(/\/ArticleDetail\?id=9102&shareId=U1002$/);
  });
});

journey.describe('a payment', () => {
  journey.use({ as: '13800000001' });
  const { unpaid } = ORDER_CASES;

  journey("is made on the provider's page, and the mall knows of it", async ({ app }) => {
    await app.open('Cashier', { orderIds: [unpaid], orderType: 1 });
    await app.frame.getByText('支付宝').click();
    await app.page.getByText('取消付款').click();
    await app.sees('支付失败');
    await app.tap('重新支付');
    await app.frame.getByText('银联').click();
    await app.page.getByText('确认付款').click();
    await app.sees('支付成功');
    expect(app.page.url()).not.toContain('wechatpayh5');
    await app.reload();
    await app.sees('支付成功');
    await app.tap('返回首页');
    await app.sees('限时秒杀');
    await app.page.goBack();
    await expect.poll(() => app.page.url()).toBe('about:blank');
  });

  journey('is known of to whoever goes back from it without waiting', async ({ app, mall }) => {
    await app.open('Cashier', { orderIds: [unpaid], orderType: 1 });
    await app.frame.getByText('支付宝').click();
    await app.page.getByText('确认付款').waitFor();
    settle(mall.server.state, mall.server.state.book.payments.at(-1)?.id ?? 0);
    await app.page.goBack();
    await app.sees('支付成功');
    await app.back();
    expect(await app.routes()).toEqual(['OrderDetail']);
  });

  journey('is known of beside another one', async ({ app, page, mall }) => {
    const other = new AppPage(await page.context().newPage());
    await other.start(mall.address);
    await app.open('Cashier', { orderIds: [unpaid], orderType: 1 });
    await app.frame.getByText('支付宝').click();
    await other.open('Cashier', { orderIds: [ORDER_CASES.depositDue], orderType: 1, stage: 1 });
    await other.frame.getByText('支付宝').click();
    await other.page.getByText('确认付款').waitFor();
    await page.getByText('确认付款').click();
    await app.sees('支付成功');
  });

  journey("leads back to the mall's pages before it, and not to the provider's", async ({ app, page }) => {
    await app.open('Cart');
    await app.open('OrderList');
    await app.open('Cashier', { orderIds: [unpaid], orderType: 1 });
    await app.frame.getByText('支付宝').click();
    await page.getByText('确认付款').click();
    await app.tap('返回首页');
    await page.goForward();
    await app.sees('限时秒杀');
    await page.goBack();
    await app.back();
    expect(addressOf(page)).toBe('/order-list');
    await app.back();
    expect(addressOf(page)).toBe('/cart');
  });

  journey(
    "never leads to the provider's page in a tab whose history is full either",
    async ({ app, page }) => {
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
    },
  );

  journey.describe('during which the login has ended', () => {
    journey.beforeEach(async ({ app, mall, page }) => {
      await app.open('Cart');
      await app.open('Cashier', { orderIds: [unpaid], orderType: 1 });
      await app.frame.getByText('支付宝').click();
      await page.getByText('确认付款').waitFor();
      mall.server.state.sessions.clear();
      await page.getByText('确认付款').click();
    });

    journey('is known of to its buyer, who gets back to where they were', async ({ app, page }) => {
      await logInByCode(app, '13800000001');
      await app.sees('支付成功');
      await app.tap('返回首页');
      await page.goBack();
      await expect.poll(() => addressOf(page)).toBe('/cart');
    });

    journey("is nobody else's business", async ({ app }) => {
      await logInByCode(app, '13800000004');
      await app.sees('订单不存在');
      await expect(app.frame.getByText('是否支付成功')).toHaveCount(0);
    });
  });

  journey('goes on where a copied tab has no way back to its beginning', async ({ app, mall, page }) => {
    await app.open('Cashier', { orderIds: [unpaid], orderType: 1 });
    await app.frame.getByText('支付宝').click();
    await page.getByText('取消付款').waitFor();
    await page.goBack();
    await app.sees('选择支付方式');
    const isCopied = page.waitForEvent('popup');
    await page.evaluate(() => void window.open());
    const copy = new AppPage(await isCopied);
    await copy.start(mall.address);
    for (const route of ['Category', 'Cart', 'Coupons', 'Me']) await copy.open(route);
    await copy.start(`${mall.address}/cashier/?trade_status=TRADE_CLOSED&body=${unpaid}`);
    await copy.tap('重新支付');
    await copy.page.goBack();
    await copy.tap('确定离开');
    await copy.sees('我的订单');
  });

  journey('is told of also where the browser has kept the cashier as it was left', async ({ app, page }) => {
    await app.open('Cashier', { orderIds: [unpaid], orderType: 1 });
    // As after a trip, in browsers that don't load a page again: those of journeys always do.
    await page.evaluate(() => {
      sessionStorage.setItem('word', JSON.stringify({ unproven: 'fail' }));
      window.dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }));
    });
    await app.sees('支付失败');
  });

  journey('is not believed of an address', async ({ app, mall }) => {
    await app.start(`${mall.address}/cashier/?trade_status=TRADE_SUCCESS&total_fee=0.01&body=${unpaid}`);
    await app.sees('是否支付成功');
    await expect(app.frame.getByText('支付成功', { exact: true })).toHaveCount(0);
    await expect(app.frame.getByText('¥0.01')).toHaveCount(0);
  });

  journey('costs what the mall says, whatever an address does', async ({ app, mall }) => {
    await app.start(`${mall.address}/cashier/?orderIds=[${unpaid}]&fee=1&orderType=1&promotionId=7&stage=1`);
    await app.sees('¥1661.00');
    await app.frame.getByText('支付宝').click();
    await app.page.getByText('¥1661.00').waitFor();
  });

  journey('by card leaves no number in the browser, and asks for it anew', async ({ app }) => {
    await app.open('GoldUnion', { orderIds: [unpaid], fee: 166100 });
    await app.type('信用卡/储蓄卡', '6222020000000001');
    await app.tap('下一步');
    await app.open('BankList');
    expect(await app.frame.evaluate(() => JSON.stringify(sessionStorage))).not.toContain('6222');
    await app.back();
    await app.sees('中国工商银行');
    await app.reload();
    await app.tap('确认付款');
    await app.sees('请输入银行卡号');
  });

  journey('that was begun in another browser is known of by its orders', async ({ app, mall }) => {
    const comeBack = (orderId: number) =>
      app.start(`${mall.address}/cashier/?wechatpayh5=1&orderIds=[${orderId}]`);
    await comeBack(ORDER_CASES.paid);
    await app.sees('支付成功');
    await comeBack(ORDER_CASES.finalDue);
    await app.tap('重新支付');
    await app.sees('¥11759.00');
    await app.frame.getByText('银联').click();
    await app.page.getByText('确认付款').click();
    await app.sees('支付成功');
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
  ['in WeChat', phoneAgent('MicroMessenger/8.0'), /\/gateway\/wechat\?/],
  ['in WeChat on an iPhone', appleAgent('MicroMessenger/8.0'), cashierPage],
] as const) {
  journey.describe(where, () => {
    journey.use({ as: '13800000001', link: '/item?itemId=10102', userAgent });

    journey('a shared item is ordered, and paid once WeChat has said who pays', async ({ app, mall }) => {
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
      await app.sees('返回首页');
      expect(mall.server.state.book.payments.at(-1)).toMatchObject({ channel: 'wechatpay-jsapi' });
      expect(app.page.url()).not.toContain('code');
      expect(loaded[0]).toMatch(firstLoaded);
    });

    journey('back from the cashier leads past all the times that WeChat was asked', async ({ app, page }) => {
      await page.addInitScript(refuseInBridge);
      await page.evaluate(
        (id) => void window.app.open('Cashier', { orderIds: [id], orderType: 1 }),
        ORDER_CASES.unpaid,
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

journey.describe("a cashier's link in WeChat on an iPhone", () => {
  journey.use({
    link: `/cashier/?orderIds=[${ORDER_CASES.unpaid}]`,
    userAgent: appleAgent('MicroMessenger/8.0'),
  });

  journey('is loaded once, also where it is known late who is here', async ({ app, page }) => {
    const loaded: string[] = [];
    page.on('request', (request) => {
      if (request.isNavigationRequest()) loaded.push(request.url());
    });
    await logInByCode(app, '13800000001');
    await app.sees('¥1661.00');
    expect(loaded).toEqual([]);
  });
});
