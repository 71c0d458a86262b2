/** @jest-environment node */

import type { PreOrderPreview } from 'app/domain/checkout';
import { OrderStatus } from 'app/domain/order';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { createTestClient } from './createTestClient';
import { findSku } from './domain/catalog/catalog';
import { TEST_ITEMS } from './domain/catalog/testItems';
import { findOrder, getPayments } from './domain/ledger';
import { getOrderStatus } from './domain/orders/orderStatus';
import { getCombinationPrice } from './domain/promotions/offers';
import { DAY, MINUTE } from './domain/seededRandom';
import { getBalance } from './domain/wallet/transactionHistory';
import { checkoutPreviewPath, placeTestOrder, toOrderSubmission } from './placeTestOrder';
import { createBackend } from './server';

const SHOPPER = '13800000001';
const EMPLOYEE = '13800000002';
const sku = (itemId: number) => itemId * 100 + 1;
const pieceOf = (itemId: number) => [{ skuId: sku(itemId), quantity: 1 }];

const priceOf = ({ state }: ReturnType<typeof createBackend>, itemId: number) =>
  findSku(state.catalog, sku(itemId)).sku.price;

const payInfo = (orderIds: number[]) => `/api/quorvel/order/info?orderIds=${orderIds}`;
const payment = (orderIds: number[], channel = 'mockpay') => ({ orderIds, channel });

async function open(mobile = SHOPPER) {
  const backend = createBackend();
  const shopper = await createTestClient(backend, mobile);
  const preview = async (lines: object[], more = ''): Promise<PreOrderPreview> =>
    (await shopper.get(checkoutPreviewPath(lines as never, more))).body;
  return { backend, shopper, preview };
}

test.each([
  ['a reduction', TEST_ITEMS.reduction, PromotionType.reduction],
  ['a flash sale', TEST_ITEMS.flashSale, PromotionType.flashSale],
  ['a pledge', TEST_ITEMS.pledge, PromotionType.pledge],
  ['a presale', TEST_ITEMS.presale, PromotionType.presale],
  ['the sale price after a booking period', TEST_ITEMS.bookingSale, PromotionType.booking],
] as const)(
  '%s is applied automatically, and the payment amount matches the preview',
  async (_, itemId, type) => {
    const { shopper, preview } = await open();
    const shown = await preview(pieceOf(itemId));
    const [{ richSkus, depositFee }] = shown.richSkusByShops;
    const [line] = richSkus;
    expect(line.skuPromotions.find(({ id }) => id === line.promotionId)?.type).toBe(type);
    const extra = { preSaleNotifyMobile: SHOPPER };
    const order = await shopper.post('/api/quorvel/order', toOrderSubmission(shown, { extra }));
    const due = (await shopper.get(payInfo(order.body))).body;
    expect(due.fee).toBe(type === PromotionType.presale ? depositFee : shown.fee);
    expect(due.fee).toBeGreaterThan(0);
  },
);

test('the pricing endpoints return the same promotions and prices as the checkout preview, without services', async () => {
  const { shopper, preview } = await open();
  const shown = await preview([
    {
      skuId: sku(TEST_ITEMS.spendAndSave),
      quantity: 2,
      valueAddRelations: [{ valueAddSkuId: 9020101, valueAddQuantity: 2 }],
    },
    { skuId: sku(TEST_ITEMS.reduction), quantity: 1 },
    { skuId: sku(TEST_ITEMS.otherShop), quantity: 3 },
  ]);
  const shops = toOrderSubmission(shown).quorvelSubmittedSkusByShops.map((shop) => ({
    ...shop,
    quorvelSubmittedSkus: shop.quorvelSubmittedSkus.filter(({ promotionId }) => promotionId !== undefined),
  }));
  const common = { channel: 4, payType: 1, receiverInfoId: shown.receiverInfo.id };
  for (const [index, { shopId, quorvelSubmittedSkus: lines }] of shops.entries()) {
    const offered = await shopper.post('/api/promotion/shop/o2o', {
      ...common,
      shopId,
      promotionId: null,
      skuOrderInfos: lines,
      quorvelSkuOrderInfos: lines,
    });
    expect(offered.body[0]?.id ?? null).toBe(shown.richSkusByShops[index].promotionId);
  }
  const pricingRequest = { ...common, quorvelSubmittedSkusByShops: shops };
  const offered = await shopper.post('/api/quorvel/promotion/global/o2o', pricingRequest);
  expect(offered.body[0].id).toBe(shown.promotionId);
  const price = await shopper.post('/api/quorvel/promotion/global/fee/o2o', {
    ...pricingRequest,
    promotionId: shown.promotionId,
  });
  const services = 2 * 9900;
  expect(price.body).toEqual({ fee: shown.fee - services, originFee: shown.originFee - services });
  expect(shown.feeWithoutPromotions - price.body.fee - services).toBe(shown.totalDiscount);
});

test('an order uses up stock, points and cart lines; if it expires, stock and points come back', async () => {
  const { shopper, backend } = await open();
  const itemId = TEST_ITEMS.spendAndSave;
  const getResources = async () => {
    const { skus } = (await shopper.get(`/api/quorvel/item/${itemId}/for-view`)).body;
    const { score } = (await shopper.post('/api/quorvel/point/buyer/order', pieceOf(itemId))).body;
    return {
      stock: skus[0].stockQuantity,
      score,
      count: (await shopper.get('/api/quorvel/carts/count')).body,
    };
  };
  const before = await getResources();
  const orderIds = await placeTestOrder(shopper, pieceOf(itemId), { points: 300 });
  expect(await getResources()).toEqual({
    stock: before.stock - 1,
    score: before.score - 300,
    count: before.count - 1,
  });
  expect(backend.state.ledger.orders.find(({ id }) => id === orderIds[0])?.lines[0].cuts.points).toBe(300);

  await shopper.post('/_backend/clock', { pass: 31 * MINUTE });
  expect((await shopper.post('/api/quorvel/order/pay', payment(orderIds))).body).toEqual({
    success: false,
    message: '订单已超时关闭，请重新下单',
  });
  expect(await getResources()).toEqual({ ...before, count: before.count - 1 });
});

test.each([
  ['all but one fen of the price', 3899, 200],
  ['the whole price', 3900, 400],
  ['more than the price', 3901, 400],
])('placing an order with points for %s (%i points) returns status %i', async (_, points, status) => {
  const { shopper, preview } = await open();
  const order = toOrderSubmission(await preview(pieceOf(TEST_ITEMS.paidByPoints)), { points });
  expect((await shopper.post('/api/quorvel/order', order)).status).toBe(status);
});

test('an order is rejected if its price, promotion or gift has changed since the preview', async () => {
  const { shopper, preview, backend } = await open();
  const gift = { giftSkuId: sku(90101) };
  const shown = await preview(pieceOf(TEST_ITEMS.giftPromotion));
  const order = toOrderSubmission(shown, { extra: gift });
  const [offer] = backend.state.giftOffers;
  const getError = async (sent = order) => (await shopper.post('/api/quorvel/order', sent)).body.message;

  const before = backend.state.ledger.orders.length;
  offer.isOutOfStock = true;
  expect(await getError()).toBe('赠品已领完，请重新选择');
  offer.isOutOfStock = false;
  const [shop] = order.quorvelSubmittedSkusByShops;
  const cheaper = shop.quorvelSubmittedSkus.map((line) => ({ ...line, fee: line.fee - 1 }));
  expect(
    await getError({ ...order, quorvelSubmittedSkusByShops: [{ ...shop, quorvelSubmittedSkus: cheaper }] }),
  ).toBe('商品价格已变化，请重新确认订单');
  await shopper.post('/_backend/clock', { pass: 31 * DAY });
  expect(await getError()).toBe('所选优惠已失效，请重新选择');
  expect(backend.state.ledger.orders).toHaveLength(before);
});

test('a paid pledge grants a coupon that replaces the platform-wide promotion', async () => {
  const { shopper, preview } = await open();
  const fridge = pieceOf(10103);
  expect((await preview(fridge)).superGlobalCoupons).toEqual([]);
  const pledge = await placeTestOrder(shopper, pieceOf(TEST_ITEMS.pledge));
  await expect(placeTestOrder(shopper, pieceOf(TEST_ITEMS.pledge))).rejects.toThrow('您已参与过该活动');
  expect((await shopper.post('/api/quorvel/order/pay', payment(pledge))).body).toMatchObject({
    itemType: '8',
  });

  const shown = await preview(fridge);
  expect(shown).toMatchObject({ defaultSuperGlobalCouponId: 7101, promotionId: null });
  await shopper.post('/api/quorvel/order', toOrderSubmission(shown));
  expect((await preview(fridge)).superGlobalCoupons).toEqual([]);
});

test('a presale takes the deposit first, and the final payment later with a promotion of its own', async () => {
  const { shopper, backend } = await open();
  const orderIds = await placeTestOrder(shopper, pieceOf(TEST_ITEMS.presaleExpanding), {
    extra: { preSaleNotifyMobile: SHOPPER },
  });
  await shopper.post('/api/quorvel/order/pay', { ...payment(orderIds), stage: 1 });
  expect((await shopper.get(payInfo(orderIds))).body.message).toBe('尾款支付尚未开始');

  await shopper.post('/_backend/clock', { pass: 2 * DAY + 2 * 60 * MINUTE });
  const rest = (await shopper.get(payInfo(orderIds))).body.fee;
  const [offer] = (
    await shopper.get(`/api/quorvel/presale-promotion/final-pay/promotion?orderId=${orderIds}&channel=4`)
  ).body;
  const { id, lines } = findOrder(backend.state.ledger, orderIds[0]);
  const agreed = {
    promotionId: offer.id,
    quorvelSubmittedSkusByShops: [{ id, quorvelSubmittedSkus: [{ id: lines[0].id }] }],
  };
  for (const _ of ['once', 'twice']) await shopper.put('/api/quorvel/order/presale/final', agreed);
  expect((await shopper.get(payInfo(orderIds))).body.fee).toBe(rest - offer.behaviorParams.reduceFee);
  expect(
    (await shopper.post('/api/quorvel/order/pay', { ...payment(orderIds), stage: 2 })).body.success,
  ).toBe(true);
  expect((await shopper.post('/api/quorvel/order/pay', payment(orderIds))).body).toMatchObject({
    success: false,
    message: '订单已支付，请勿重复付款',
  });
});

test("the payment gateway's page runs on another host than the app, and completes a payment only once", async () => {
  const { shopper, backend } = await open();
  const orderIds = await placeTestOrder(shopper, pieceOf(TEST_ITEMS.reduction));
  const begun = (await shopper.post('/api/quorvel/order/pay', payment(orderIds, 'alipay-wap'))).body;
  const page = new URL(begun.result.redirectUrl);
  expect(page.hostname).toBe('127.0.0.1');
  const status = async () =>
    (await shopper.get(`/api/order/pay_status/${orderIds}/${begun.paymentId}`)).body.status;
  expect(await status()).toBe(0);
  for (const _ of ['tapped', 'tapped again'])
    expect((await backend.inject({ method: 'POST', url: page.href })).headers.location).toBe(
      'http://localhost:80/',
    );
  expect(await status()).toBe(1);
  expect(getPayments(backend.state.ledger, orderIds[0]).filter(({ paidAt }) => paidAt)).toHaveLength(1);
});

test('items from two shops become two orders, which one bank card pays after an SMS code', async () => {
  const { shopper, backend } = await open();
  const orderIds = await placeTestOrder(shopper, [
    ...pieceOf(TEST_ITEMS.reduction),
    ...pieceOf(TEST_ITEMS.otherShop),
  ]);
  expect(orderIds).toHaveLength(2);
  const orders = { orderIds: [orderIds.join('、')], stage: null };
  const code = await shopper.post('/api/quorvel/order/pay/cpcn/quick/1302', {
    ...orders,
    bankId: '308',
    accountName: '林小满',
    accountNumber: '6225880000000009',
    phoneNumber: SHOPPER,
    identificationNumber: '370202199005201234',
    identificationType: 0,
    cardType: '10',
    validDate: '',
    cvn2: '',
    txSNBinding: '',
  });
  expect(code.body).toEqual({ success: true });
  const pay = (smsValidationCode: string) =>
    shopper.post('/api/quorvel/order/pay/cpcn/quick/1303', { ...orders, smsValidationCode });
  expect((await pay('000000')).body.success).toBe(false);
  expect((await pay('123456')).body.success).toBe(true);
  expect(backend.state.ledger.payments.at(-1)?.orderIds).toEqual(orderIds);
});

test('an order fully paid with points counts as paid, and its refund returns the points', async () => {
  const { shopper, preview, backend } = await open();
  const shown = await preview([...pieceOf(TEST_ITEMS.paidByPoints), ...pieceOf(TEST_ITEMS.otherShop)]);
  const ids = (await shopper.post('/api/quorvel/order', toOrderSubmission(shown, { points: 3900 }))).body;
  const getStatuses = () =>
    ids.map((id: number) => getOrderStatus(backend.state, findOrder(backend.state.ledger, id)).status);
  expect(getStatuses()).toEqual([OrderStatus.paid, OrderStatus.unpaid]);
  expect((await shopper.get(payInfo(ids))).body.fee).toBe(priceOf(backend, TEST_ITEMS.otherShop));
  await shopper.post('/api/quorvel/order/pay', payment(ids));
  expect(getStatuses()).toEqual([OrderStatus.paid, OrderStatus.paid]);

  const points = getBalance(backend.state, 1001, 'points');
  await shopper.form('/api/buyer/order/refund', { orderIds: ids[0], orderType: 1, type: 1, reasonType: 1 });
  const afterSaleId = backend.state.ledger.afterSales.at(-1)?.id;
  for (const action of ['refundApplyAgree', 'refund'])
    await shopper.post('/_backend/events/decideRefundRequest', { afterSaleId, action });
  expect(getBalance(backend.state, 1001, 'points') - points).toBe(3900);
});

test("users can't view or pay another user's order", async () => {
  const { shopper, backend } = await open();
  const orderIds = await placeTestOrder(shopper, pieceOf(TEST_ITEMS.reduction));
  const other = await createTestClient(backend, EMPLOYEE);
  expect((await other.get(payInfo(orderIds))).status).toBe(404);
  expect((await other.post('/api/quorvel/order/pay', payment(orderIds))).status).toBe(404);
});

test('a bundle has its own price, and its lines get no other promotion', async () => {
  const { shopper, preview, backend } = await open();
  const [{ promotion, itemIds }] = backend.state.combinations;
  const lines = itemIds.map((itemId) => ({ skuId: sku(itemId), quantity: 2, shopPromotionId: promotion.id }));
  const shown = await preview(lines);
  const [{ richSkus, shopPromotions }] = shown.richSkusByShops;
  const together = itemIds.map(
    (itemId) => getCombinationPrice(backend.state.combinations[0], priceOf(backend, itemId)) * 2,
  );
  expect([shopPromotions.length, richSkus.flatMap(({ skuPromotions }) => skuPromotions).length]).toEqual([
    1, 0,
  ]);
  expect(shown.originFee).toBe(together.reduce((sum, price) => sum + price));
  const order = await shopper.post('/api/quorvel/order', toOrderSubmission(shown));
  expect((await shopper.get(payInfo(order.body))).body.fee).toBe(shown.fee);
  expect((await preview(lines.slice(1))).shopPromotions).toBeUndefined();
});

test("a flash sale for other regions is marked in the preview, and can't be ordered", async () => {
  const { shopper, preview, backend } = await open();
  const id = backend.state.campaigns.find(({ coveredIds }) => coveredIds[0] === TEST_ITEMS.flashSaleElsewhere)
    ?.promotion.id;
  const shown = await preview([{ skuId: sku(TEST_ITEMS.flashSaleElsewhere), quantity: 1, promotionId: id }]);
  expect(shown.richSkusByShops[0].richSkus[0].skuPromotions[0].extra?.areaLimited).toBe('true');
  expect((await shopper.post('/api/quorvel/order', toOrderSubmission(shown))).body.message).toBe(
    '该地区不在活动范围内',
  );
  expect(
    (await preview(pieceOf(TEST_ITEMS.flashSaleElsewhere))).richSkusByShops[0].richSkus[0].promotionId,
  ).toBeNull();
});

test('a coupon applies to one line only, and an order in a partner shop belongs to that shop', async () => {
  const { shopper, backend } = await open();
  const washers = [sku(11101), sku(11103)].map((skuId) => ({ skuId, quantity: 1 }));
  const path = checkoutPreviewPath(washers).replace('preview?', 'preview/o2o?shopId=57&');
  const shown: PreOrderPreview = (await shopper.get(path)).body;
  const [{ shop, richSkus }] = shown.richSkusByShops;
  expect(shop).toEqual({ id: 57, name: '海峰家电生活馆' });
  expect(richSkus.filter(({ promotionId }) => promotionId === 7003)).toHaveLength(1);
  const { body } = await shopper.post('/api/quorvel/order/o2o', toOrderSubmission(shown));
  expect(findOrder(backend.state.ledger, body[0])).toMatchObject({ shopId: 57, isInPartnerShop: true });
});
