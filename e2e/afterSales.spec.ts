import { createTestClient } from 'backend/createTestClient';
import { findOrder } from 'backend/domain/ledger';
import { TEST_ORDERS } from 'backend/domain/seedOrders/testOrders';
import { placeTestOrder } from 'backend/placeTestOrder';
import type { RunningBackend } from '../scripts/browser/startBackend';
import { expect, test } from './fixtures';
import { simulateEvent } from './simulateEvent';

const SHOPPER = '13800000001';
test.use({ as: SHOPPER });

/** Completes a return: the seller and the brand approve it, the items arrive, and the money is refunded. */
async function completeReturn(backend: RunningBackend) {
  const { id: afterSaleId } = backend.server.state.ledger.afterSales.at(-1) ?? { id: 0 };
  await simulateEvent(backend, 'decideRefundRequest', { afterSaleId, action: 'returnApplyAgree' });
  for (const step of ['quorvelAgreedAt', 'buyerReturnedAt', 'sellerConfirmedAt'])
    await simulateEvent(backend, 'advanceRefundRequest', { afterSaleId, step });
  await simulateEvent(backend, 'decideRefundRequest', { afterSaleId, action: 'refund' });
}

const lines = [{ skuId: 1110301, quantity: 2 }];
const COUPON = '洗护专享券';

test('returned pieces refund their points one by one, and the last one also returns the coupon', async ({
  app,
  backend,
}) => {
  const shopper = await createTestClient(backend.server, SHOPPER);
  const [orderId] = await placeTestOrder(shopper, lines, { points: 1000 });
  await simulateEvent(backend, 'pay', { orderId });
  await simulateEvent(backend, 'ship', { orderId });

  await app.open('OrderList', { activeTabIndex: 3 });
  await app.tap('申请售后');
  await app.tap('退货退款');
  await app.tap('减少');
  await app.tap('请选择');
  await app.tap('质量问题');
  await app.tap('提交');
  await app.waitForText('申请退货成功');
  await app.waitForText('我的订单');
  await completeReturn(backend);
  await app.tap('退货款中心');
  await app.tap('查看详情');
  await app.waitForText('¥1775.00');
  await app.tap('展开');
  await app.waitForText('买家已退货');

  const confirmation = { skuIdAndQuantity: lines };
  await app.open('PreOrder', confirmation);
  await app.waitForText('您有4700积分');
  await expect(app.frame.getByText(COUPON)).toHaveCount(0);
  await app.back();
  await app.tap('确定离开');

  const [line] = findOrder(backend.server.state.ledger, orderId).lines;
  await shopper.form('/api/quorvel/buyer/order/return', {
    orderIds: line.id,
    type: 3,
    reasonType: 4,
  });
  await completeReturn(backend);
  await app.open('PreOrder', confirmation);
  await app.waitForText('您有5200积分');
  await app.waitForText(COUPON);
});

test('tapping anywhere in the field of the refund amount focuses it', async ({ app }) => {
  const orderId = TEST_ORDERS.received * 10 + 2;
  await app.open('SaleService', { operate: 'returnApplyConfirmed', orderId });
  const amount = app.frame.getByRole('textbox', { name: '退款金额' });
  await amount.tap({ position: { x: 280, y: 20 }, timeout: 5000 });
  await expect(amount).toBeFocused();
});

test("a buyer can review an item and add a follow-up, and sees the shop's reply", async ({
  app,
  backend,
}) => {
  await app.open('EvaluationCenter');
  await app.tap('评价晒单');
  await app.type('请输入您的评价内容', '等开售了');
  await app.tap('提交');
  await app.waitForText('评价成功');
  await app.tap('已评价(2)');
  await app.tap('查看评价');
  await app.tap('追评');
  await app.type('请输入您的评价内容', '券已到账');
  await app.tap('提交');
  await app.waitForText('当天追评');
  await app.waitForText('券已到账');

  await simulateEvent(backend, 'replyToReview', {
    lineId: TEST_ORDERS.pledge * 10 + 1,
    text: '欢迎到时选购',
  });
  await app.back();
  await app.tap('查看评价');
  await app.waitForText('官方回复');
  await app.waitForText('欢迎到时选购');
});
