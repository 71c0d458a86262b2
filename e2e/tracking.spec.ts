import { createTestClient } from 'backend/createTestClient';
import { findOrder } from 'backend/domain/ledger';
import { DAY } from 'backend/domain/seededRandom';
import { placeTestOrder } from 'backend/placeTestOrder';
import { expect, test } from './fixtures';
import { simulateEvent } from './simulateEvent';

const SHOPPER = '13800000001';
const WASHER = 1110301;
const FRIDGE = 1010201;

test.describe('logged in', () => {
  test.use({ as: SHOPPER });

  test('a buyer can track two parcels and an installation until everything has arrived', async ({
    app,
    backend,
  }) => {
    const shopper = await createTestClient(backend.server, SHOPPER);
    const bought = [WASHER, FRIDGE].map((skuId) => ({ skuId, quantity: 1 }));
    const [orderId] = await placeTestOrder(shopper, bought, { extra: { isInstall: 'true' } });
    const { lines } = findOrder(backend.server.state.ledger, orderId);
    const lineOf = (sku: number) => lines.find(({ skuId }) => skuId === sku)?.id;
    await simulateEvent(backend, 'pay', { orderId });

    await simulateEvent(backend, 'ship', { orderId, lineId: lineOf(FRIDGE), carrier: 'KJSY', number: 'KJ1' });
    await app.open('OrderList', { activeTabIndex: 3 });
    await app.tap('查看物流');
    await app.waitForText('快捷速运：KJ1');
    await app.waitForText('抱歉，您还没有物流信息呢~');
    await app.back();

    await simulateEvent(backend, 'ship', { orderId, carrier: 'YHKD', number: 'YH1' });
    await simulateEvent(backend, 'install', { orderId, appointmentTime: backend.server.state.now() + DAY });
    await app.tap('查看物流');
    await app.waitForText('快捷速运：KJ1');
    await app.waitForText('远航快递：YH1');
    await app.tap('送装信息');
    await app.waitForText('已预约上门送货安装');
    await app.back();

    await app.advanceTime(2 * DAY);
    await simulateEvent(backend, 'install', { orderId, appointmentTime: backend.server.state.now() });
    await app.tap('确认收货');
    await app.tap('确定');
    await app.waitForText('确认收货成功');
    await app.open('ExpressInstall', { shopOrderId: orderId });
    await app.waitForText('已签收，感谢使用');
    await app.tap('送装信息');
    await app.waitForText('安装完成');
  });
});

test('a guest can track all parcels of an order from another platform', async ({ app }) => {
  await app.open('ShipmentQuery');
  await app.tap('订单号查询');
  await app.type('请输入订单号', 'SN20260001');
  await app.tap('查询');
  for (const parcel of ['JD2026158', 'SF2026158']) {
    await app.waitForText(parcel);
  }
  await app.tap('订单跟踪');
  await app.tap('送装信息');
  await app.waitForText('安装完成');
  await app.back();
  await app.waitForText('SF2026158');
  await app.back();
  expect(await app.routes()).toEqual(['Home', 'ShipmentQuery']);
});
