import { formatPrice } from 'app/core/format/money';
import { TEST_ITEMS } from 'backend/domain/catalog/testItems';
import { getOrderAmounts } from 'backend/domain/orders/amounts';
import { DAY } from 'backend/domain/seededRandom';
import type { RunningBackend } from '../scripts/browser/startBackend';
import { expect, test } from './fixtures';

test.use({ as: '13800000001' });

const pieceOf = (itemId: number) => ({ skuId: itemId * 100 + 1, quantity: 1 });

/** Returns a function for the orders that have been placed since this call. */
function watchOrders({ server }: RunningBackend) {
  const { orders } = server.state.ledger;
  const before = orders.length;
  return () => orders.slice(before);
}

test('after quick changes on a slow connection, the order is placed once, at the price that was shown', async ({
  app,
  backend,
}) => {
  const getNewOrders = watchOrders(backend);
  await app.open('PreOrder', {
    skuIdAndQuantity: [pieceOf(TEST_ITEMS.spendAndSave), pieceOf(TEST_ITEMS.otherShop)],
  });
  for (const path of ['GET /api/quorvel/order/preview', 'POST /api/*promotion*', 'POST /api/quorvel/order'])
    backend.addFault(`${path} 400ms`);
  const tapQuickly = (text: string) => app.frame.getByText(text).filter({ visible: true }).last().click();
  await tapQuickly('平台优惠');
  await tapQuickly('不使用优惠');
  await tapQuickly('收件人：');
  await tapQuickly('林小满');
  await tapQuickly('订单优惠');
  await tapQuickly('不使用优惠');
  await app.settled();
  await app.frame.getByText('提交订单').dblclick();
  await app.settled();

  const total = getNewOrders().reduce((sum, order) => sum + getOrderAmounts(order).paidFee, 0);
  expect(getNewOrders().map(({ receiver }) => receiver.receiveUserName)).toEqual(['林小满', '林小满']);
  expect(await app.routes()).toEqual(['Home', 'PreOrder', 'Cashier']);
  await app.waitForText(`¥${formatPrice(total)}`);
  await app.waitForText(
    getNewOrders()
      .map(({ id }) => id)
      .join('、'),
  );
});

test('points can pay for an order except for the last fen', async ({ app }) => {
  await app.open('PreOrder', { skuIdAndQuantity: [pieceOf(TEST_ITEMS.paidByPoints)] });
  await app.type('使用积分', '99999');
  await app.tap('提交订单');
  await app.waitForText('下单失败，订单总金额必须大于0');
  await app.type('使用积分', '3899');
  await app.tap('提交订单');
  await app.waitForText('收银台');
  await app.waitForText('¥0.01');
});

test('if the connection drops right after an order was placed, the user can still pay for it', async ({
  app,
  backend,
  context,
}) => {
  const getNewOrders = watchOrders(backend);
  await app.open('PreOrder', { skuIdAndQuantity: [pieceOf(TEST_ITEMS.reduction)] });
  app.page.on('response', (response) => {
    if (response.url().endsWith('/api/quorvel/order')) void context.setOffline(true);
  });
  await app.tap('提交订单');
  await context.setOffline(false);
  await app.waitForText(String(getNewOrders()[0].id));
  expect(getNewOrders()).toHaveLength(1);
});

test('a presale takes the deposit first, and the final payment has a promotion of its own', async ({
  app,
  backend,
}) => {
  const getNewOrders = watchOrders(backend);
  await app.open('Item', { itemId: TEST_ITEMS.presaleExpanding });
  await app.tap('立即付定金');
  await app.tap('立即付定金');
  await app.tap('支付定金');
  const [order] = getNewOrders();
  await app.waitForText(`¥${formatPrice(getOrderAmounts(order).depositFee)}`);
  await app.tap('模拟支付');
  await app.advanceTime(2.1 * DAY);
  const rest = getOrderAmounts(order).paidFee - getOrderAmounts(order).depositFee;
  await app.open('PreSaleFinalPay', {
    orderId: order.id,
    fee: rest,
    quorvelSubmittedSkus: [{ id: order.lines[0].id }],
    orderType: 1,
  });
  await app.tap('支付尾款');
  const { paidFee, depositFee, platform } = getOrderAmounts(order);
  expect(platform).toBeGreaterThan(0);
  await app.waitForText(`¥${formatPrice(paidFee - depositFee)}`);
});
