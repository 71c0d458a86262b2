import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setStore } from 'app/core/storage/deviceStore';
import { wait } from 'app/core/wait';
import { simulateDevice } from 'app/testing/simulateDevice';
import { openTestApp } from 'app/testing/testApp';
import { TEST_ITEMS } from 'backend/domain/catalog/testItems';

const SHOPPER = '13800000001';
const HOOD_SKU = 1610201;

type TestApp = Awaited<ReturnType<typeof openTestApp>>;

/**
 * Adds an item to the cart. Awaits `act`, because `expect(...).resolves` needs a real promise and `act` returns only a
 * thenable.
 */
const add = async (app: TestApp, quantity: number) =>
  await act(() =>
    app.store.dispatch({
      type: 'cart/addCart',
      payload: {
        params: { skuId: HOOD_SKU, quantity, snapshotPrice: 329900, stockQuantity: 99 },
      },
    }),
  );

it('shows the total of the selected lines with their services, and checks out those that are in stock', async () => {
  const { open, press, store } = await openTestApp({ as: SHOPPER });
  await open('Cart');
  await screen.findByText(/558升法式多门/);
  await press('全选');
  const { validItemsGroup } = store.getState().cart;
  const buyable = validItemsGroup.filter(({ sku }) => sku.stockQuantity > 0);
  expect(buyable.length).toBeLessThan(validItemsGroup.length);
  screen.getByText(/¥12795\.00/);

  await press('去结算');
  const { router } = store.getState();
  expect(router.currentRoute).toBe('PreOrder');
  const { skuIdAndQuantity } = router.routes[router.index].params as { skuIdAndQuantity: object[] };
  expect(skuIdAndQuantity).toHaveLength(buyable.length);
});

it('loads the gifts of an item once if the cart contains two of its variants', async () => {
  const { open, backend, store } = await openTestApp({ as: SHOPPER });
  const [line] = backend.state.carts.get('1001 1') ?? [];
  backend.state.carts.set('1001 1', [line, { ...line, skuId: line.skuId + 1 }]);
  await open('Cart');
  expect(backend.requestsTo('GET /api/quorvel/gift-promotion/gift-items')).toHaveLength(1);
  expect(Object.keys(store.getState().cart.idGiftsMap)).toHaveLength(2);
});

const orderedLines = ({ store }: TestApp) => {
  const { routes, index } = store.getState().router;
  return (routes[index].params as { skuIdAndQuantity?: object[] }).skuIdAndQuantity;
};

it('orders the quantity that the user set last, even on a slow connection', async () => {
  const app = await openTestApp({ as: SHOPPER });
  await app.open('Cart');
  await screen.findByText(/558升法式多门/);
  const [{ cartItem }] = app.store.getState().cart.validItemsGroup;
  app.backend.addFault('POST /api/quorvel/carts 400ms');
  app.backend.addFault('GET /api/quorvel/user/cart 400ms');
  fireEvent.press(screen.getAllByLabelText('增加')[0]);
  await app.press('去结算');
  await waitFor(() =>
    expect(orderedLines(app)).toMatchObject([{ skuId: cartItem.skuId, quantity: cartItem.quantity + 1 }]),
  );
});

it('if the cart fails to reload after a change, repeating the change applies it only once', async () => {
  const app = await openTestApp({ as: SHOPPER });
  await app.open('Cart');
  await screen.findByText(/558升法式多门/);
  const quantity = () => app.store.getState().cart.validItemsGroup[0].cartItem.quantity;
  const previous = quantity();
  app.backend.addFault('GET /api/quorvel/user/cart 500');
  const more = async () => {
    fireEvent.press(screen.getAllByLabelText('增加')[0]);
    await act(() => wait(350));
    await app.settled();
  };
  await more();
  expect(quantity()).toBe(previous);
  app.backend.state.faults.length = 0;
  await more();
  expect(quantity()).toBe(previous + 1);
});

it.each([
  { label: '增加', call: 'POST /api/quorvel/carts', counts: [2, 1] },
  { label: '删除失效商品', call: 'POST /api/carts/batchDelete', counts: [1, 0] },
])('after a lost response to $label, updates the cart when the network is back', async (change) => {
  const { store, backend, open } = await openTestApp({ as: SHOPPER });
  await open('Cart');
  await screen.findByText(/558升法式多门/);
  backend.addFault(`${change.call} lost`);
  backend.addFault('GET /api/quorvel/* 504');
  fireEvent.press(screen.getAllByLabelText(change.label)[0]);
  await screen.findByText(/当前网络异常/);
  backend.state.faults.length = 0;
  for (const isConnected of [false, true]) simulateDevice.setOnline(isConnected);
  await waitFor(() => {
    const { validItemsGroup, invalidItemsGroup } = store.getState().cart;
    expect([validItemsGroup[0].cartItem.quantity, invalidItemsGroup.length]).toEqual(change.counts);
  });
});

it('after a lost response, checks the cart to find out whether the item was added', async () => {
  const app = await openTestApp({ as: SHOPPER });
  const { cartCount } = app.store.getState().cart;
  app.backend.addFault('POST /api/quorvel/carts lost');
  await expect(add(app, 2)).resolves.toBe(true);
  await waitFor(() => expect(app.store.getState().cart.cartCount).toBe(cartCount + 2));
  app.backend.state.faults.length = 0;
  app.backend.addFault('POST /api/quorvel/carts 504');
  await expect(add(app, 2)).resolves.toBe(false);
});

const quantityOf = ({ store }: TestApp, skuId: number) =>
  store.getState().cart.validItemsGroup.find(({ cartItem }) => cartItem.skuId === skuId)?.cartItem.quantity;

it("after a lost response, the line's quantity shows whether an item was added; without it, the outcome is unknown", async () => {
  const app = await openTestApp({ as: SHOPPER });
  // The cart count then stays the same if a line gets more pieces, so it can't show the outcome.
  app.backend.state.isCartCountedByLine = true;
  await app.open('Cart');
  const previous = quantityOf(app, HOOD_SKU) as number;
  app.backend.addFault('POST /api/quorvel/carts lost');
  await expect(add(app, 1)).resolves.toBe(true);
  await app.settled();
  // The cart hasn't been reloaded since, so the app doesn't know the line's previous quantity.
  await expect(add(app, 1)).rejects.toMatchObject({ isOutcomeUnknown: true });
  await waitFor(() => expect(quantityOf(app, HOOD_SKU)).toBe(previous + 2));
});

it('shows an item that was added on a screen above the cart', async () => {
  const app = await openTestApp({ as: SHOPPER });
  await app.open('Cart');
  const previous = quantityOf(app, HOOD_SKU) as number;
  await app.open('Item', { itemId: 16102 });
  await add(app, 1);
  await app.back();
  expect(quantityOf(app, HOOD_SKU)).toBe(previous + 1);
});

it.each([
  ['the response is lost', 'POST /api/carts/batchDelete lost'],
  ['the cart fails to reload', 'GET /api/quorvel/user/cart 500'],
])('hides a deleted line even if %s', async (_, fault) => {
  const { open, press, backend } = await openTestApp({ as: SHOPPER });
  await open('Cart');
  fireEvent.press((await screen.findAllByLabelText('减少'))[0]);
  await screen.findByText('确定要删除吗?');
  backend.addFault(fault);
  await press('确定');
  expect(screen.queryByText(/558升法式多门/)).toBeNull();
  expect(screen.queryByText('确定要删除吗?')).toBeNull();
});

it('selects the line that was added last, until the user deselects all lines', async () => {
  const { open, press, store } = await openTestApp({ as: SHOPPER });
  await setStore('cartSelectedId', 1010201);
  await open('Cart');
  await screen.findByText(/¥9098\.00/);
  await press('全选');
  await press('全选');
  await act(() => store.dispatch({ type: 'cart/getUserCart' }));
  expect(screen.queryByText(/¥9098\.00/)).toBeNull();
});

it('asks for confirmation before the minus button deletes a line', async () => {
  const { open, press, backend } = await openTestApp({ as: SHOPPER });
  await open('Cart');
  await screen.findByText(/558升法式多门/);
  fireEvent.press(screen.getAllByLabelText('减少')[0]);
  await screen.findByText('确定要删除吗?');
  expect(backend.requestsTo('POST /api/carts/batchDelete')).toHaveLength(0);
  await press('确定');
  expect(backend.requestsTo('POST /api/carts/batchDelete')).toHaveLength(1);
});

it('shows an error instead of an empty cart if the cart fails to load', async () => {
  const { open, press, backend } = await openTestApp({ as: SHOPPER });
  backend.addFault('GET /api/quorvel/user/cart 500');
  await open('Cart');
  expect(screen.queryByText('暂无添加的商品')).toBeNull();
  backend.state.faults.length = 0;
  await press('重新加载');
  await screen.findByText(/558升法式多门/);
});

it.each([
  ['gifts', '赠品', 'GET /api/quorvel/gift-promotion/gift-items'],
  ['coupons', '领券', 'GET /api/quorvel/coupon/for-cart'],
])('after a failed request, loads the %s when the user returns to the app', async (_, text, call) => {
  jest.spyOn(console, 'error').mockImplementation();
  const { open, backend, settled } = await openTestApp({ as: SHOPPER });
  backend.addFault(`${call} 500`);
  await open('Cart');
  expect(screen.queryByText(text)).toBeNull();
  backend.state.faults.length = 0;
  act(() => simulateDevice.setAppState('active'));
  await settled();
  expect(screen.getByText(text)).toBeOnTheScreen();
});

it('marks lines as sold out when the user comes back from a rejected checkout', async () => {
  const { open, press, back, backend } = await openTestApp({ as: SHOPPER });
  await open('Cart');
  await screen.findByText(/558升法式多门/);
  await press('全选');
  const soldOut = screen.getAllByText(/无货/).length;
  for (const sku of backend.state.catalog.get(16102)?.skus ?? []) sku.stockQuantity = 0;
  await press('去结算');
  await screen.findByText('库存不足');
  await back();
  expect(screen.getAllByText(/无货/)).toHaveLength(soldOut + 1);
});

it('shows a changed price when the user comes back from the checkout', async () => {
  const { open, press, back, backend } = await openTestApp({ as: SHOPPER });
  await open('Cart');
  await press('全选');
  for (const sku of backend.state.catalog.get(16102)?.skus ?? []) sku.price = 123_400;
  await press('去结算');
  await back();
  expect(screen.getByText(/¥1234/)).toBeOnTheScreen();
});

it('minus reduces a line with too many pieces to the last one in stock, and only then asks to delete the line', async () => {
  const app = await openTestApp({ as: SHOPPER });
  const lastPiece = TEST_ITEMS.lastPiece * 100 + 1;
  app.backend.state.carts.set('1001 1', [{ skuId: lastPiece, quantity: 3, snapshotPrice: 0, services: [] }]);
  await app.open('Cart');
  await app.press('减少');
  await waitFor(() => expect(quantityOf(app, lastPiece)).toBe(1));
  await app.press('减少');
  screen.getByText('确定要删除吗?');
});

it('lists a line whose variant no longer exists as invalid, so that the user can delete it', async () => {
  const { open, press, backend } = await openTestApp({ as: SHOPPER });
  const line = { cartItem: { skuId: 1, quantity: 1 } };
  backend.addFault(`GET /api/quorvel/user/cart ${JSON.stringify([{ cartItems: [line] }])}`);
  await open('Cart');
  expect(screen.getByText('该商品已不存在')).toBeOnTheScreen();
  await press('删除失效商品');
  expect(backend.requestsTo('POST /api/carts/batchDelete')).toMatchObject([{ body: { skuIds: '1' } }]);
});

it('keeps the selected gift when the cart reloads', async () => {
  const app = await openTestApp({ as: SHOPPER });
  await app.open('Cart');
  const fridge = TEST_ITEMS.giftPromotion * 100 + 1;
  const choice = () => app.store.getState().cart.idGiftsMap[fridge];
  const other = choice().giftSkus.find(({ skuId }) => skuId !== choice().selectedGift?.skuId);
  const payload = { itemSkuId: fridge, giftSkuId: other?.skuId as number };
  await act(() => app.store.dispatch({ type: 'cart/onSelectGift', payload }));
  await act(() => app.store.dispatch({ type: 'cart/getUserCart' }));
  await app.settled();
  expect(choice().selectedGift?.skuId).toBe(other?.skuId);
});
