/** @jest-environment node */
import type { ShopOrderDetail } from 'app/records/order';
import { buy } from './buy';
import { createTestClient } from './createTestClient';
import { CASES } from './records/cases';
import { SALE_CASES } from './records/ledger/saleCases';
import { createMall } from './server';

const NEWCOMER = '13800000008';
const PAN = 1710901;
const KETTLE = 1710801;

const guestCart = (...lines: [skuId: number, quantity: number][]) => ({
  channel: 4,
  addressId: 370202,
  cartItems: JSON.stringify(lines.map(([skuId, quantity]) => ({ shopId: 1, skuId, quantity }))),
});

test.each([
  ['the limit of one order', PAN, 6, '您的购买数量超出限购数量'],
  ['the stock', CASES.lastPiece * 100 + 1, 2, '库存不足'],
  ['the limit of a company price', CASES.companyPurchase * 100 + 1, 3, '您的购买数量超出限购数量'],
  ['goods off the shelf', CASES.offShelf * 100 + 1, 1, '商品已下架'],
  ['a gift', CASES.gift * 100 + 1, 1, '赠品不支持购买'],
  ['less than one piece', PAN, -1, '商品数量不能小于1'],
])('the cart refuses more than %s', async (_what, skuId, quantity, message) => {
  const shopper = await createTestClient(createMall(), NEWCOMER);
  const answer = await shopper.form('/api/quorvel/carts', { skuId, quantity });
  expect(answer).toEqual({ status: 400, body: { message, status: 400 } });
  expect((await shopper.get('/api/quorvel/carts/count')).body).toBe(0);
});

test("a guest's lines join the account's as far as they may be bought, at the mall's own prices", async () => {
  const mall = createMall();
  const shopper = await createTestClient(mall, NEWCOMER);
  await shopper.form('/api/quorvel/carts', { skuId: PAN, quantity: 3 });
  const merged = await shopper.form('/api/quorvel/offline/cart/change', guestCart([PAN, 4], [KETTLE, 1]));
  expect(merged.body).toBe(true);

  const { body } = await shopper.get('/api/quorvel/user/cart?channel=4&addressId=370202');
  const lines = body.flatMap(({ cartItems }: { cartItems: object[] }) => cartItems);
  expect(lines).toMatchObject([
    { cartItem: { skuId: KETTLE, quantity: 1 }, sku: { price: 19900 } },
    { cartItem: { skuId: PAN, quantity: 5 }, sku: { price: 16900 } },
  ]);
});

test("a partner shop's cart is another cart", async () => {
  const shopper = await createTestClient(createMall(), NEWCOMER);
  await shopper.form('/api/quorvel/carts/o2o?shopId=57', { skuId: PAN, quantity: 2 });
  expect((await shopper.get('/api/quorvel/carts/count/o2o?shopId=57')).body).toBe(2);
  expect((await shopper.get('/api/quorvel/carts/count')).body).toBe(0);
});

test('a customer of a partner shop has its cart and its orders where a call names no shop', async () => {
  const mall = createMall();
  const { addresses } = mall.state;
  addresses.push({ ...addresses[0], id: 599, personId: 1017 });
  const customer = await createTestClient(mall, '13800000017');
  const count = async () => (await customer.get('/api/quorvel/carts/count/o2o?shopId=57')).body;
  await customer.form('/api/quorvel/offline/cart/change', guestCart([KETTLE, 1]));
  expect(await count()).toBe(1);
  await buy(customer, [{ skuId: KETTLE, quantity: 1 }]);
  expect(await count()).toBe(0);
  const { body } = await customer.get('/api/quorvel/buyer/order/paging/o2o?pageNo=1&size=10&statusStr=0');
  expect(body.data.map(({ shopOrder }: ShopOrderDetail) => shopOrder.id)).toContain(SALE_CASES.unpaid);
});
