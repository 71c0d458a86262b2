import { SALE_CASES } from 'backend/records/ledger/saleCases';
import { DAY } from 'backend/records/seeded';
import { expect, journey } from './journey';
import { play } from './play';

const BUYER = '13800000017';
journey.use({ as: '13800000005' });

journey(
  'an order is shipped, partly returned and settled, on both phones',
  async ({ app, mall, phoneOf }) => {
    const buyer = await phoneOf(BUYER);
    const { toShip } = SALE_CASES;
    const { book } = mall.server.state;

    await app.open('SellerOrderList', { orderId: toShip });
    await app.tap('确认发货');
    await app.tap('确定');
    await app.sees('发货成功');
    await app.sees('待收货');
    await play(mall, 'ship', { orderId: toShip });
    await buyer.open('OrderDetail', { orderId: toShip });
    await buyer.sees('待收货');

    await buyer.open('SaleService', { operate: 'returnApply', orderId: toShip * 10 + 1 });
    await buyer.tap('退货退款');
    await buyer.tap('减少');
    await buyer.tap('请选择');
    await buyer.tap('质量问题');
    await buyer.tap('提交');
    await buyer.sees('申请退货成功');

    await app.open('SellerRefundList');
    await app.tap('售后详情');
    await app.tap('同意');
    await app.tap('确定');
    await app.sees('同意退货成功');
    await app.sees('退货审核通过');
    const { id: afterSaleId } = book.afterSales.at(-1) ?? { id: 0 };
    for (const step of ['buyerReturnedAt', 'sellerConfirmedAt'])
      await play(mall, 'afterSale', { afterSaleId, step });
    await app.tap('售后详情');
    await app.tap('退款');
    await app.tap('确定');
    await app.sees('退款成功');
    await app.sees('已退款');
    await buyer.open('RefundDetail', { afterSaleId });
    await buyer.tap('展开');
    await buyer.sees('商家已退款');

    await app.advanceTime(45 * DAY);
    await app.open('SellerOrderList', { orderId: toShip });
    await app.sees('已完成');
    await app.sees('货款总额 ¥199.00');
    await app.sees('货款状态 应结算');
  },
);

journey('a price is changed within its range, and the buyer pays it', async ({ app, mall, phoneOf }) => {
  const { unpaid } = SALE_CASES;
  await app.open('SellerOrderList', { activeTabIndex: 1 });
  await app.tap('修改价格');
  await app.type('成交价', '999');
  await app.sees('477.60');
  await app.type('成交价', '320.5');
  await app.tap('确定');
  await app.sees('修改价格成功');

  const buyer = await phoneOf(BUYER);
  await buyer.open('OrderDetail', { orderId: unpaid });
  await buyer.sees('¥9319.50');
  await buyer.tap('立即付款');
  await buyer.tap('微信');
  await buyer.tap('支付成功');
  expect(mall.server.state.book.payments.at(-1)).toMatchObject({ orderIds: [unpaid], fee: 931_950 });
  await app.open('SellerOrderDetail', { orderId: unpaid });
  await app.sees('待发货');
});
