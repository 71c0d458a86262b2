import { SALE_START_HOURS } from 'backend/domain/promotions/campaignPlans';
import { expect, test } from './fixtures';

test.use({ as: '13800000003' });

const lines = [
  { skuId: 1010201, quantity: 1 },
  { skuId: 1710101, quantity: 1 },
];

test('nothing shifts while responses arrive one after another', async ({ app, page, backend }) => {
  let calls = 0;
  await page.route(/\/api\//, async (route) => {
    calls += 1;
    await new Promise((resolve) => setTimeout(resolve, 150 + (calls % 3) * 200));
    await route.continue();
  });
  const shiftedTexts = await page.evaluateHandle(() => {
    const found: string[] = [];
    new PerformanceObserver((list) => {
      type Shift = { node?: Node | null; previousRect: DOMRect; currentRect: DOMRect };
      const entries = list.getEntries() as (PerformanceEntry & { sources: Shift[] })[];
      for (const { node, previousRect, currentRect } of entries.flatMap(({ sources }) => sources)) {
        if (previousRect.y !== currentRect.y) found.push(node?.textContent ?? '');
      }
    }).observe({ type: 'layout-shift' });
    return found;
  });
  await app.open('PreOrder', { skuIdAndQuantity: lines });
  await app.waitForText('送装服务');
  await app.open('HelpCenter');
  await app.waitForText('购物指南');
  await app.open('SearchList', { q: '冰箱' });
  await app.waitForText('已售');
  await app.open('Item', { itemId: 10102 });
  await app.waitForText('立即购买');
  // Screens where a response adds content in the middle.
  await app.open('SecKilling', { times: SALE_START_HOURS });
  await app.waitForText('精品秒杀');
  const skuOrder = {
    id: 1,
    itemId: 10102,
    itemName: '',
    skuImage: '',
    skuAttrs: [],
    originFee: 1,
    quantity: 1,
  };
  await app.open('EvaluationPublish', { skuOrder, itemId: 10102 });
  await app.waitForText('添加照片');
  await app.open('UserSetting');
  await app.waitForText('工会福利模式');
  await app.open('RetailerList');
  await app.waitForText('贡献佣金总额');
  // The cart shows its cached lines first, and then a notice above them.
  const line = { skuId: 1010201, quantity: 1, snapshotPrice: 10_000_000, services: [] };
  backend.server.state.carts.set('1003 1', [line]);
  for (const screen of ['Cart', 'Home', 'Cart']) await app.open(screen);
  await app.waitForText('购物车中有1件商品已降价，快去看看');
  expect(await shiftedTexts.jsonValue()).toEqual([]);
});
