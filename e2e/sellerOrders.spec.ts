import { DAY } from 'backend/domain/seededRandom';
import { TEST_SELLER_ORDERS } from 'backend/domain/seedOrders/testSellerOrders';
import { expect, test } from './fixtures';
import { simulateEvent } from './simulateEvent';

const BUYER = '13800000017';
test.use({ as: '13800000005' });

test('an order is shipped, partly returned and settled, on the phones of seller and buyer', async ({
  app,
  backend,
  openOtherPhone,
}) => {
  const buyer = await openOtherPhone(BUYER);
  const { toShip } = TEST_SELLER_ORDERS;
  const { ledger } = backend.server.state;

  await app.open('SellerOrderList', { orderId: toShip });
  await app.tap('确认发货');
  await app.tap('确定');
  await app.waitForText('发货成功');
  await app.waitForText('待收货');
  await simulateEvent(backend, 'ship', { orderId: toShip });
  await buyer.open('OrderDetail', { orderId: toShip });
  await buyer.waitForText('待收货');

  await buyer.open('SaleService', { operate: 'returnApply', orderId: toShip * 10 + 1 });
  await buyer.tap('退货退款');
  await buyer.tap('减少');
  await buyer.tap('请选择');
  await buyer.tap('质量问题');
  await buyer.tap('提交');
  await buyer.waitForText('申请退货成功');

  await app.open('SellerRefundList');
  await app.tap('售后详情');
  await app.tap('同意');
  await app.tap('确定');
  await app.waitForText('同意退货成功');
  await app.waitForText('退货审核通过');
  const { id: afterSaleId } = ledger.afterSales.at(-1) ?? { id: 0 };
  for (const step of ['buyerReturnedAt', 'sellerConfirmedAt'])
    await simulateEvent(backend, 'advanceRefundRequest', { afterSaleId, step });
  await app.tap('售后详情');
  await app.tap('退款');
  await app.tap('确定');
  await app.waitForText('退款成功');
  await app.waitForText('已退款');
  await buyer.open('RefundDetail', { afterSaleId });
  await buyer.tap('展开');
  await buyer.waitForText('商家已退款');

  await app.advanceTime(45 * DAY);
  await app.open('SellerOrderList', { orderId: toShip });
  await app.waitForText('已完成');
  await app.waitForText('货款总额 ¥199.00');
  await app.waitForText('货款状态 应结算');
});

test('a seller can change a price within limits, and the buyer pays the new price', async ({
  app,
  backend,
  openOtherPhone,
}) => {
  const { unpaid } = TEST_SELLER_ORDERS;
  await app.open('SellerOrderList', { activeTabIndex: 1 });
  await app.tap('修改价格');
  await app.type('成交价', '999');
  await app.waitForText('477.60');
  await app.type('成交价', '320.5');
  await app.tap('确定');
  await app.waitForText('修改价格成功');

  const buyer = await openOtherPhone(BUYER);
  await buyer.open('OrderDetail', { orderId: unpaid });
  await buyer.waitForText('¥9319.50');
  await buyer.tap('立即付款');
  await buyer.tap('微信');
  await buyer.tap('支付成功');
  expect(backend.server.state.ledger.payments.at(-1)).toMatchObject({ orderIds: [unpaid], fee: 931_950 });
  await app.open('SellerOrderDetail', { orderId: unpaid });
  await app.waitForText('待发货');
});
