import type { Page } from '@playwright/test';
import { ORDER_CASES } from 'mall/records/book/cases';
import { phoneAgent } from '../scripts/browser/visitor';
import { expect, journey } from './journey';
import { logInByCode } from './logInByCode';

journey.use({ edition: 'web' });

/** What others would see of the address; the number of the page aside. */
const addressOf = (page: Page) => page.url().replace(/^https?:\/\/[^/]+|#.*$/g, '');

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
    for (const route of ['OrderList', 'UserSetting']) await app.open(route);
    await app.tap('退出登录');
    await app.tap('确定');
    expect(await app.routes()).toEqual(['Home']);
    await app.back();
    await expect.poll(() => app.routes()).toEqual(['Home', 'Item']);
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

journey.describe('a link of an employee', () => {
  journey.use({ link: '/item?itemId=10102&shareId=U1002&isCsd=true' });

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

journey('a guest who is sent to the login gets back out of it, also after a reload', async ({ app }) => {
  await app.open('Category');
  await app.open('SellerBill');
  expect(await app.routes()).toEqual(['Category', 'SellerBill', 'Login']);
  await app.reload();
  await app.back();
  await app.back();
  expect(await app.routes()).toEqual(['Category']);
});

journey.describe('an order', () => {
  journey.use({ link: `/order-detail?orderId=${ORDER_CASES.paid}` });

  journey('whose link a guest follows opens after the login', async ({ app }) => {
    await logInByCode(app, '13800000001');
    expect(await app.routes()).toEqual(['Home', 'OrderDetail']);
    await app.sees('请在周末送货，谢谢');
    await app.reload();
    await app.sees('请在周末送货，谢谢');
    await app.back();
    expect(await app.routes()).toEqual(['Home']);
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
    expect(await app.frame.evaluate(() => JSON.stringify([window.history.state, localStorage]))).not.toMatch(
      /login-1380|accessToken/,
    );
  });
});

journey.describe('a browser without a share sheet', () => {
  journey.use({ as: '13800000001', link: '/item?itemId=10102', permissions: ['clipboard-write'] });

  journey('copies the link', async ({ app }) => {
    await app.tap('分享');
    await app.sees('已复制');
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
    expect(app.page.url()).toMatch(/\/cashier(#\d+)?$/);
    await app.tap('查看订单');
    expect(await app.routes()).toEqual(['OrderDetail']);
  });

  journey('is not believed of an address', async ({ app, mall }) => {
    await app.start(`${mall.address}/cashier/?trade_status=TRADE_SUCCESS&total_fee=0.01&body=${unpaid}`);
    await app.sees('是否支付成功');
    await expect(app.frame.getByText('支付成功', { exact: true })).toHaveCount(0);
    await expect(app.frame.getByText('¥0.01')).toHaveCount(0);
  });
});

journey.describe('in WeChat', () => {
  journey.use({
    as: '13800000001',
    link: '/item?itemId=10102',
    userAgent: phoneAgent('MicroMessenger/8.0'),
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

  journey('a shared item is ordered, and paid once WeChat has said who pays', async ({ app, mall }) => {
    await app.page.addInitScript(openBridge);
    await app.tap('立即购买');
    await app.tap('确定');
    await app.tap('提交订单');
    await app.frame.getByText('微信', { exact: true }).click();
    await app.sees('返回首页');
    expect(mall.server.state.book.payments.at(-1)).toMatchObject({ channel: 'wechatpay-jsapi' });
    expect(app.page.url()).not.toContain('code');
  });
});
