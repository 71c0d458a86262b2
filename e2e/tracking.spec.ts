import { buy } from 'backend/buy';
import { createTestClient } from 'backend/createTestClient';
import { orderById } from 'backend/records/ledger/book';
import { DAY } from 'backend/records/seeded';
import { expect, journey } from './journey';
import { play } from './play';

const SHOPPER = '13800000001';
const WASHER = 1110301;
const FRIDGE = 1010201;

journey.describe('a shopper', () => {
  journey.use({ as: SHOPPER });

  journey('follows an order over two parcels and an installation to its receipt', async ({ app, mall }) => {
    const shopper = await createTestClient(mall.server, SHOPPER);
    const bought = [WASHER, FRIDGE].map((skuId) => ({ skuId, quantity: 1 }));
    const [orderId] = await buy(shopper, bought, { extra: { isInstall: 'true' } });
    const { lines } = orderById(mall.server.state.book, orderId);
    const lineOf = (sku: number) => lines.find(({ skuId }) => skuId === sku)?.id;
    await play(mall, 'pay', { orderId });

    await play(mall, 'ship', { orderId, lineId: lineOf(FRIDGE), carrier: 'KJSY', number: 'KJ1' });
    await app.open('OrderList', { activeTabIndex: 3 });
    await app.tap('查看物流');
    await app.sees('快捷速运：KJ1');
    await app.sees('抱歉，您还没有物流信息呢~');
    await app.back();

    await play(mall, 'ship', { orderId, carrier: 'YHKD', number: 'YH1' });
    await play(mall, 'install', { orderId, appointmentTime: mall.server.state.now() + DAY });
    await app.tap('查看物流');
    await app.sees('快捷速运：KJ1');
    await app.sees('远航快递：YH1');
    await app.tap('送装信息');
    await app.sees('已预约上门送货安装');
    await app.back();

    await app.advanceTime(2 * DAY);
    await play(mall, 'install', { orderId, appointmentTime: mall.server.state.now() });
    await app.tap('确认收货');
    await app.tap('确定');
    await app.sees('确认收货成功');
    await app.open('ExpressInstall', { shopOrderId: orderId });
    await app.sees('已签收，感谢使用');
    await app.tap('送装信息');
    await app.sees('安装完成');
  });
});

journey('anybody finds each parcel of an order that was bought elsewhere', async ({ app }) => {
  await app.open('ShipmentQuery');
  await app.tap('订单号查询');
  await app.type('请输入订单号', 'SN20260001');
  await app.tap('查询');
  for (const parcel of ['JD2026158', 'SF2026158']) {
    await app.sees(parcel);
  }
  await app.tap('订单跟踪');
  await app.tap('送装信息');
  await app.sees('安装完成');
  await app.back();
  await app.sees('SF2026158');
  await app.back();
  expect(await app.routes()).toEqual(['Home', 'ShipmentQuery']);
});
