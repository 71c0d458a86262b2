import { createTestClient } from 'backend/createTestClient';
import { TEST_ORDERS } from 'backend/domain/seedOrders/testOrders';
import { placeTestOrder } from 'backend/placeTestOrder';
import { expect, test } from './fixtures';

const SHOPPER = '13800000001';
const WASHER = 11101;

test.describe('logged in', () => {
  test.use({ as: SHOPPER });

  test('cancelling an order returns its coupon and its stock', async ({ app, backend }) => {
    const { skus } = backend.server.state.catalog.get(WASHER) ?? { skus: [] };
    for (const [index, sku] of skus.entries()) sku.stockQuantity = index === 0 ? 1 : 0;
    await placeTestOrder(await createTestClient(backend.server, SHOPPER), [
      { skuId: skus[0].id, quantity: 1 },
    ]);
    await app.open('Item', { itemId: WASHER });
    await app.waitForText('到货通知');

    await app.open('OrderList');
    await app.tap('取消订单');
    await app.tap('确定');
    await app.waitForText('取消订单成功');
    await app.waitForText('已取消');

    await app.open('Item', { itemId: WASHER });
    await app.tap('立即购买');
    await app.tap('确定');
    await app.waitForText('洗护专享券');
  });

  test('the delivery address of an order can be changed before it is shipped', async ({ app }) => {
    await app.open('OrderList', { activeTabIndex: 2 });
    await app.tap('修改收货信息');
    await app.type('请输入详细地址', '江西路 9 号');
    await app.tap('确认修改');
    await app.waitForText('收货信息修改成功');
    await app.tap('确定');
    expect(await app.routes()).toEqual(['Home', 'OrderList']);
    await app.tap('小曜 8公斤超薄滚筒洗衣机');
    await app.waitForText('江西路 9 号');
  });

  test("an order's screen never shows another order, even if loading fails", async ({ app, backend }) => {
    const { unpaid, electronicInvoice, paid } = TEST_ORDERS;
    await app.open('OrderDetail', { orderId: unpaid });
    await app.open('OrderInvoice', { orderId: electronicInvoice });
    await app.back();
    await app.waitForText(`${unpaid}`);
    await app.waitForText('立即付款');
    backend.addFault(`GET /api/quorvel/order/${paid}/detail 500`);
    await app.open('OrderDetail', { orderId: paid });
    await app.waitForText('重新加载');
    await expect(app.frame.getByText('立即付款').filter({ visible: true })).toHaveCount(0);
  });
});

test.describe('with 600 orders', () => {
  test.use({ as: '13800000013' });

  test('the order list scrolls down to the oldest of 600 orders', async ({ app, backend }) => {
    await app.open('OrderList');
    await app.scrollToEnd(10);
    await app.waitForText('没有更多啦');
    const pages = backend.server.state.recordedRequests.filter(
      ({ path }) => path === '/api/quorvel/buyer/order/paging',
    );
    expect(pages).toHaveLength(60);
  });
});
