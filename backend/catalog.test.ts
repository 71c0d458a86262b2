import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { createTestClient } from './createTestClient';
/** @jest-environment node */
import { TEST_ITEMS } from './domain/catalog/testItems';
import { createBackend } from './server';

const SHOPPER = '13800000001';
const EMPLOYEE = '13800000002';
const promotionsOf = (itemId: number) => `/api/quorvel/item/${itemId}/full-promotion?channel=4`;

test.each([
  ['bookingOpen', PromotionType.booking, { bookingStatus: 1 }],
  ['bookingClosed', PromotionType.booking, { bookingStatus: 2 }],
  ['bookingSale', PromotionType.booking, { bookingStatus: 3 }],
  ['flashSaleSoldOut', PromotionType.flashSale, { remainStockQuantity: 0 }],
  ['flashSaleLimitReached', PromotionType.flashSale, { canBuyQuantity: 0 }],
  ['pledge', PromotionType.pledge, { canBuyQuantity: 1 }],
] as const)('the test item %s has a promotion of type %i with %j', async (name, type, promotionInfo) => {
  const { body } = await (await createTestClient(createBackend())).get(promotionsOf(TEST_ITEMS[name]));
  expect(body.skuPricesByDefaultPromotion[0]).toMatchObject({ promotionType: type });
  expect(body.skuPromotions[0].skuWithPromotions[0]).toMatchObject({ promotionInfo });
});

test("a flash sale isn't for sale before it starts, and staff prices are only for employees", async () => {
  const backend = createBackend();
  const guest = await createTestClient(backend);
  const warmup = (await guest.get(promotionsOf(TEST_ITEMS.flashSaleWarmup))).body;
  expect(warmup).toMatchObject({
    skuPromotions: [],
    warmupSkuPromotion: { promotion: { type: PromotionType.flashSale } },
  });
  expect((await guest.get(promotionsOf(TEST_ITEMS.staffPurchase))).body.skuPromotions).toEqual([]);
  const forStaff = (
    await (await createTestClient(backend, EMPLOYEE)).get(promotionsOf(TEST_ITEMS.staffPurchase))
  ).body;
  expect(forStaff.skuPromotions[0].promotion.type).toBe(PromotionType.staffPurchase);
});

test('booking an item needs a login, works once and grants the coupons of the booking', async () => {
  const backend = createBackend();
  const shopper = await createTestClient(backend, SHOPPER);
  const { promotion, skuWithPromotions } = (await shopper.get(promotionsOf(TEST_ITEMS.bookingWithCoupons)))
    .body.skuPromotions[0];
  const booking = `/api/booking-promotion/buyer/create?channel=4&promotionId=${promotion.id}&skuId=${skuWithPromotions[0].sku.id}&phoneNumber=${SHOPPER}`;
  expect((await (await createTestClient(backend)).post(booking)).status).toBe(401);
  expect((await shopper.post(booking)).status).toBe(200);
  expect((await shopper.post(booking)).body.message).toBe('您已预约过该商品');

  const [again] = (await shopper.get(promotionsOf(TEST_ITEMS.bookingWithCoupons))).body.skuPromotions;
  expect(again.skuWithPromotions[0].promotionInfo.hasBooked).toBe(true);
  const coupons = await shopper.get('/api/coupon/find?promotionIds=7004,7005&channel=4');
  expect(coupons.body).toMatchObject([{ hasReceived: true }, { hasReceived: true }]);
});

test('sorting a search by price puts every page in order, without duplicates', async () => {
  const guest = await createTestClient(createBackend());
  const page = async (pageNo: number) =>
    (
      await guest.get(
        `/api/search?q=${encodeURIComponent('冰箱')}&sort=1_0_0_0_0&pageSize=3&pageNo=${pageNo}`,
      )
    ).body.entities;
  const { total } = await page(1);
  const rows: { id: number; lowPrice: number }[] = [];
  for (let pageNo = 1; rows.length < total; pageNo++) rows.push(...(await page(pageNo)).data);
  expect(new Set(rows.map(({ id }) => id)).size).toBe(total);
  expect(rows.map(({ lowPrice }) => lowPrice)).toEqual(
    rows.map(({ lowPrice }) => lowPrice).sort((a, b) => a - b),
  );
  expect(await page(99)).toEqual({ data: [], total, empty: true });
});

test('an item or CMS card that mentions a size in its title shows the price of that size', () => {
  const { catalog, cmsPages } = createBackend().state;
  const shown = [...catalog.values()].map(({ item: { id, name }, skus }) => ({
    id,
    name,
    fen: skus[0].price,
  }));
  for (const { data } of cmsPages) {
    JSON.parse(data, (_, card) => {
      const { id, name, title = name, price } = card ?? {};
      if (price && catalog.has(id)) shown.push({ id, name: title, fen: price * 100 });
      return card;
    });
  }
  const wrong = shown.filter(({ id, name, fen }) => {
    const named = catalog.get(id)?.skus.find(({ attrs }) => name.includes(attrs[1].attrVal));
    return named && named.price !== fen;
  });
  expect(wrong).toEqual([]);
});

test('every image URL in the catalog returns an image', async () => {
  const backend = createBackend();
  const guest = await createTestClient(backend);
  const responses = await Promise.all(
    [...backend.state.catalog.keys()].flatMap((id) => [
      guest.get(`/api/quorvel/item/${id}/for-view`),
      guest.get(`/api/quorvel/item/${id}/detail-info`),
    ]),
  );
  const urls = new Set(JSON.stringify(responses).match(/\/\/img\.yaocen\.example\/[^"\\]+/g));
  expect(urls.size).toBeGreaterThan(500);
  for (const imageUrl of urls) {
    const { statusCode, body } = await backend.inject({
      url: imageUrl.replace('//img.yaocen.example', '/img'),
      headers: { accept: 'image/svg+xml' },
    });
    if (statusCode !== 200 || /undefined|NaN/.test(body)) throw new Error(`${imageUrl}: ${statusCode}`);
  }
});
