/** @jest-environment node */
import type { ShopOrderDetail } from 'app/domain/order';
import { createTestClient } from './createTestClient';
import { TEST_ITEMS } from './domain/catalog/testItems';
import { TEST_SELLER_ORDERS } from './domain/seedOrders/testSellerOrders';
import { placeTestOrder } from './placeTestOrder';
import { createBackend } from './server';

const NEWCOMER = '13800000008';
const PAN = 1710901;
const KETTLE = 1710801;

const guestCart = (...lines: [skuId: number, quantity: number][]) => ({
  channel: 4,
  addressId: 370202,
  cartItems: JSON.stringify(lines.map(([skuId, quantity]) => ({ shopId: 1, skuId, quantity }))),
});

test.each([
  ['more pieces than one order may contain', PAN, 6, '您的购买数量超出限购数量'],
  ['more pieces than are in stock', TEST_ITEMS.lastPiece * 100 + 1, 2, '库存不足'],
  [
    'more pieces than can be bought at the company price',
    TEST_ITEMS.companyPurchase * 100 + 1,
    3,
    '您的购买数量超出限购数量',
  ],
  ['an item that is no longer for sale', TEST_ITEMS.offShelf * 100 + 1, 1, '商品已下架'],
  ['a gift', TEST_ITEMS.gift * 100 + 1, 1, '赠品不支持购买'],
  ['a quantity below one', PAN, -1, '商品数量不能小于1'],
])('the cart rejects %s', async (_what, skuId, quantity, message) => {
  const shopper = await createTestClient(createBackend(), NEWCOMER);
  const response = await shopper.form('/api/quorvel/carts', { skuId, quantity });
  expect(response).toEqual({ status: 400, body: { message, status: 400 } });
  expect((await shopper.get('/api/quorvel/carts/count')).body).toBe(0);
});

test("merging a guest's cart stops at the purchase limit and uses the prices of the catalog", async () => {
  const backend = createBackend();
  const shopper = await createTestClient(backend, NEWCOMER);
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

test('a partner shop has a cart of its own', async () => {
  const shopper = await createTestClient(createBackend(), NEWCOMER);
  await shopper.form('/api/quorvel/carts/o2o?shopId=57', { skuId: PAN, quantity: 2 });
  expect((await shopper.get('/api/quorvel/carts/count/o2o?shopId=57')).body).toBe(2);
  expect((await shopper.get('/api/quorvel/carts/count')).body).toBe(0);
});

test("a customer of a partner shop uses that shop's cart and orders, even if a request names no shop", async () => {
  const backend = createBackend();
  const { addresses } = backend.state;
  addresses.push({ ...addresses[0], id: 599, personId: 1017 });
  const customer = await createTestClient(backend, '13800000017');
  const count = async () => (await customer.get('/api/quorvel/carts/count/o2o?shopId=57')).body;
  await customer.form('/api/quorvel/offline/cart/change', guestCart([KETTLE, 1]));
  expect(await count()).toBe(1);
  await placeTestOrder(customer, [{ skuId: KETTLE, quantity: 1 }]);
  expect(await count()).toBe(0);
  const { body } = await customer.get('/api/quorvel/buyer/order/paging/o2o?pageNo=1&size=10&statusStr=0');
  expect(body.data.map(({ shopOrder }: ShopOrderDetail) => shopOrder.id)).toContain(
    TEST_SELLER_ORDERS.unpaid,
  );
});
