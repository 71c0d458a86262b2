import { TEST_ITEMS } from 'backend/domain/catalog/testItems';
import { expect, test } from './fixtures';

test.describe('logged in', () => {
  test.use({ as: '13800000001' });

  test('a claimed coupon reduces the price of an order, and comes back if the order is cancelled', async ({
    app,
  }) => {
    await app.open('Coupons');
    await app.waitForText('未使用 (2)');
    await app.tap('去领券中心');
    await app.tap('点击领取');
    await app.waitForText('领取成功');
    await app.back();
    await app.waitForText('未使用 (3)');

    await app.tap('立即使用');
    await app.open('PreOrder', {
      skuIdAndQuantity: [{ skuId: TEST_ITEMS.reduction * 100 + 1, quantity: 1 }],
    });
    await app.waitForText('全场满2000减100');
    await app.tap('提交订单');
    await app.waitForText('收银台');
    await app.open('Coupons');
    await app.waitForText('未使用 (2)');

    await app.open('OrderList');
    await app.tap('取消订单');
    await app.tap('确定');
    await app.open('Coupons');
    await app.waitForText('未使用 (3)');
  });
});

test('a guest who redeems an exchange code logs in and gets a gift', async ({ app, backend }) => {
  await app.open('ArbitrageList', { code: 'GIFT6000' });
  await app.tap('登录');
  await app.type('手机号', '13800000002');
  await app.type('短信验证码', '123456');
  await app.tap('您已阅读了解并同意');
  await app.tap('登录领兑换资格');
  await app.waitForText('领取成功，快去挑选您的赠品吧');

  await app.tap('满6000元专区');
  await app.tap('电饭煲 套购礼');
  await app.tap('立即兑换');
  await app.waitForText('库存');
  await app.tap('立即兑换');
  await app.tap('确认');
  await app.tap('确认兑换');
  await app.waitForText('兑换成功');
  const { recordedRequests, ledger } = backend.server.state;
  const claims = recordedRequests.filter(({ path }) => path.endsWith('/certificates/code'));
  expect(claims.map(({ status }) => status)).toEqual([401, 200]);
  expect(ledger.exchanges.at(-1)).toMatchObject({ personId: 1002, points: 0 });
  await app.open('ArbitrageExchange');
  await app.waitForText('已兑换');
});
