import { TEST_ITEMS } from 'backend/domain/catalog/testItems';
import { DAY } from 'backend/domain/seededRandom';
import { TEST_ORDERS } from 'backend/domain/seedOrders/testOrders';
import type { AppPage } from '../scripts/browser/AppPage';
import type { RunningBackend } from '../scripts/browser/startBackend';
import { expect, test } from './fixtures';

test.use({ as: '13800000001' });

/** Returns a function for the amounts that have been paid since this call, in fen. */
const watchPayments = (backend: RunningBackend) => {
  const { payments } = backend.server.state.ledger;
  const before = payments.length;
  return () => payments.slice(before).flatMap(({ paidAt, fee }) => (paidAt ? [fee] : []));
};

test('the items in the cart are ordered and paid at the price that every screen shows', async ({
  app,
  backend,
}) => {
  const getPaidAmounts = watchPayments(backend);
  await app.open('Cart');
  await app.tap('全选');
  await app.tap('去结算');
  const total = await app.frame.getByText(/^总额/).innerText();
  const amount = total.replace(/[^\d.]/g, '');
  await app.tap('提交订单');
  await app.waitForText('收银台');
  await app.waitForText(`¥${amount}`);
  await app.tap('微信');
  await app.tap('支付成功');
  await app.waitForText('返回首页');
  expect(getPaidAmounts()).toEqual([Math.round(Number(amount) * 100)]);
});

test('after a failed payment, the user can pay again', async ({ app, backend }) => {
  const getPaidAmounts = watchPayments(backend);
  await app.open('OrderList', { activeTabIndex: 1 });
  await app.tap('立即付款');
  await app.tap('支付宝');
  await app.tap('支付失败');
  await app.waitForText('重新支付');
  expect(getPaidAmounts()).toEqual([]);
  await app.tap('重新支付');
  await app.tap('支付宝');
  await app.tap('支付成功');
  await app.tap('返回首页');
  expect(getPaidAmounts()).toHaveLength(1);
});

test("if the payment app isn't installed, the user pays on the provider's web page and returns to the order", async ({
  app,
  backend,
}) => {
  const getPaidAmounts = watchPayments(backend);
  await app.open('Cashier', { orderIds: [TEST_ORDERS.unpaid], orderType: 1 });
  await app.tap('支付宝');
  await app.tap('未安装');
  await app.page.frameLocator('iframe[title="支付"]').getByText('确认付款').click();
  await app.waitForText('我的订单');
  expect(getPaidAmounts()).toHaveLength(1);
});

/** Taps a second time, before a response can arrive. */
async function tapTwice(app: AppPage, text: string) {
  const button = app.frame.getByText(text, { exact: true }).filter({ visible: true }).last();
  await button.click();
  await button.click({ force: true, noWaitAfter: true }).catch(() => {});
  await app.settled();
}

test('double taps place only one order and pay for it only once', async ({ app, backend }) => {
  const getPaidAmounts = watchPayments(backend);
  const orders = backend.server.state.ledger.orders.length;
  await app.open('PreOrder', { skuIdAndQuantity: [{ skuId: 1010201, quantity: 1 }] });
  backend.addFault('POST /api/quorvel/order* 300ms');
  await tapTwice(app, '提交订单');
  await app.waitForText('收银台');
  await tapTwice(app, '模拟支付');
  await app.waitForText('支付成功');
  expect(backend.server.state.ledger.orders).toHaveLength(orders + 1);
  expect(getPaidAmounts()).toHaveLength(1);
});

test('a presale is paid in two steps', async ({ app, backend }) => {
  const getPaidAmounts = watchPayments(backend);
  await app.open('Item', { itemId: TEST_ITEMS.presale });
  await app.tap('立即付定金');
  await app.tap('立即付定金');
  await app.tap('支付定金');
  await app.tap('模拟支付');
  await app.tap('返回首页');
  await app.advanceTime(3 * DAY);
  await app.open('OrderList', { activeTabIndex: 1 });
  // The first match is the order's status, which has the same text as the button.
  await app.frame.getByText('支付尾款').nth(1).click();
  await app.waitForText('尾款金额');
  await tapTwice(app, '支付尾款');
  await app.waitForText('¥11459.00');
  await app.tap('模拟支付');
  await app.waitForText('支付成功');
  expect(getPaidAmounts()).toEqual([20_000, 1_145_900]);
});
