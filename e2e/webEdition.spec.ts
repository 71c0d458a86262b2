import type { Page } from '@playwright/test';
import { ORDER_CASES } from 'mall/records/book/cases';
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
