import { act, screen, waitFor } from '@testing-library/react-native';
import { getStore } from 'app/core/storage/deviceStore';
import { openTestApp } from 'app/testing/testApp';

const SHOPPER = '13800000001';
const NEWCOMER = '13800000008';
/** A variant that is already in the shopper's cart, with a quantity of one. */
const HOOD = 1610201;
const KETTLE = 1710801;
/** A variant that no longer exists on the server. */
const UNKNOWN = 999901;
const MERGE = 'POST /api/quorvel/offline/cart/change';

type TestApp = Awaited<ReturnType<typeof openTestApp>>;

/**
 * Adds an item to the cart. Awaits `act`, because `expect(...).resolves` needs a real promise and `act` returns only a
 * thenable.
 */
const add = async ({ store }: TestApp, skuId: number, quantity: number, purchaseLimitQuantity?: number) => {
  const params = { skuId, quantity, snapshotPrice: 19900, stockQuantity: 99, purchaseLimitQuantity };
  return await act(() => store.dispatch({ type: 'cart/addCart', payload: { params } }));
};

const pieces = ({ store }: TestApp) =>
  Object.fromEntries(
    store.getState().cart.validItemsGroup.map(({ cartItem }) => [cartItem.skuId, cartItem.quantity]),
  );

const logIn = ({ store }: TestApp, loginBy: string) => {
  const user = { loginBy, password: 'Aa123456', isCompany: false };
  return act(() => store.dispatch({ type: 'user/login', payload: { user, isFastLogin: false } }));
};

it('merges the guest cart once, even if the cart is loaded several times after the login', async () => {
  const app = await openTestApp();
  await add(app, HOOD, 2);
  await add(app, HOOD, 1);
  await waitFor(() => expect(app.store.getState().cart.cartCount).toBe(3));

  await logIn(app, SHOPPER);
  await act(() =>
    Promise.all([
      app.store.dispatch({ type: 'cart/syncOfflineCart' }),
      app.store.dispatch({ type: 'cart/getUserCart' }),
    ]),
  );
  expect(app.backend.requestsTo(MERGE)).toHaveLength(1);
  expect(await getStore('offlineCart')).toBe('');
  expect(pieces(app)[HOOD]).toBe(1 + 3);
});

it("doesn't merge the guest cart again after a lost response, not even into another account", async () => {
  const app = await openTestApp();
  const { store, backend } = app;
  await add(app, HOOD, 2);
  await logIn(app, SHOPPER);
  backend.addFault(`${MERGE} lost`);
  await expect(store.dispatch({ type: 'cart/syncOfflineCart' })).rejects.toMatchObject({
    isOutcomeUnknown: true,
  });
  backend.state.faults.length = 0;

  await logIn(app, NEWCOMER);
  await app.open('Cart');
  expect(store.getState().cart.cartList).toEqual([]);
  await logIn(app, SHOPPER);
  await app.open('Cart');
  expect(pieces(app)[HOOD]).toBe(1 + 2);
  expect(backend.requestsTo(MERGE)).toHaveLength(1);
});

it("shows an error instead of an empty cart if the guest's items couldn't be added to it", async () => {
  const app = await openTestApp();
  await add(app, KETTLE, 1);
  app.backend.addFault(`${MERGE} 502`);
  await logIn(app, NEWCOMER);
  await app.open('Cart');
  expect(screen.queryByText('暂无添加的商品')).toBeNull();
  app.backend.state.faults.length = 0;
  await app.press('重新加载');
  expect(pieces(app)).toEqual({ [KETTLE]: 1 });
});

const logOut = ({ store }: TestApp) => act(() => store.dispatch({ type: 'user/logout', payload: {} }));

it.each([{ call: MERGE, status: 502 }, { call: 'GET /api/quorvel/user/cart' }])(
  "adds the guest's items to the account that logged in first, even if another user logs in during $call",
  async ({ call, status }) => {
    const app = await openTestApp();
    const { backend, store } = app;
    const load = () => act(() => store.dispatch({ type: 'cart/getUserCart' }));
    await add(app, HOOD, 2);
    await logIn(app, SHOPPER);
    const respond = backend.holdResponse(call, { status, times: 1 });
    const merge = store.dispatch({ type: 'cart/syncOfflineCart' });
    await waitFor(() => expect(backend.requestsTo(call)).toHaveLength(1));

    await logOut(app);
    await add(app, KETTLE, 1);
    await logIn(app, NEWCOMER);
    await load();
    respond();
    await expect(merge).rejects.toThrow();
    await load();
    expect(pieces(app)).toEqual({ [KETTLE]: 1 });

    await logIn(app, SHOPPER);
    await load();
    expect(pieces(app)[HOOD]).toBe(1 + 2);
    expect(pieces(app)[KETTLE]).toBeUndefined();
  },
);

it("adds the guest's items to the first account, even if the next one has the same item in its cart", async () => {
  const app = await openTestApp();
  const { backend, store } = app;
  await add(app, HOOD, 2);
  await logIn(app, SHOPPER);
  const respond = backend.holdResponse(MERGE, { status: 502, times: 1 });
  void store.dispatch({ type: 'cart/getUserCart' });
  await waitFor(() => expect(backend.requestsTo(MERGE)).toHaveLength(1));
  backend.state.carts.set('1008 1', [{ skuId: HOOD, quantity: 3, snapshotPrice: 329900, services: [] }]);
  await logIn(app, NEWCOMER);
  respond();
  await app.settled();
  await logIn(app, SHOPPER);
  await act(() => store.dispatch({ type: 'cart/getUserCart' }));
  expect(pieces(app)[HOOD]).toBe(1 + 2);
});

it("shows the account's cart after a guest has logged in on a screen above the cart", async () => {
  const app = await openTestApp();
  await add(app, HOOD, 2);
  await app.open('Cart');
  await app.open('Item', { itemId: 16102 });
  await logIn(app, SHOPPER);
  await app.back();
  expect(pieces(app)[HOOD]).toBe(1 + 2);
});

it('merges a guest cart without the items that no longer exist', async () => {
  const app = await openTestApp();
  await add(app, HOOD, 2);
  await add(app, UNKNOWN, 1);
  await add(app, KETTLE, 1);
  await act(() => app.store.dispatch({ type: 'cart/getUserCart' }));
  expect(pieces(app)).toEqual({ [HOOD]: 2, [KETTLE]: 1 });
  await waitFor(() => expect(app.store.getState().cart.cartCount).toBe(3));
  await add(app, UNKNOWN, 1);
  await logIn(app, NEWCOMER);
  await act(() => app.store.dispatch({ type: 'cart/getUserCart' }));
  expect(pieces(app)).toEqual({ [HOOD]: 2, [KETTLE]: 1 });
  await app.settled();
  expect(app.store.getState().cart.cartCoupon.itemCoupons).not.toHaveLength(0);
});

it("after a lost response, adds the guest's items once and doesn't restore those that the user deletes", async () => {
  const app = await openTestApp();
  const { store, backend, open } = app;
  await add(app, HOOD, 2);
  await logIn(app, SHOPPER);
  backend.addFault(`${MERGE} 504`);
  await open('Cart');
  expect(pieces(app)[HOOD]).toBe(1);
  backend.state.faults.length = 0;
  backend.addFault(`${MERGE} lost`);
  const { cartCount } = store.getState().cart;
  await act(() => store.dispatch({ type: 'cart/getUserCart' }));
  await app.settled();
  expect(pieces(app)[HOOD]).toBe(1 + 2);
  expect(store.getState().cart.cartCount).toBe(cartCount + 2);
  expect(await getStore('offlineCart')).toBe('');
  await act(() => store.dispatch({ type: 'cart/deleteCart', payload: { skuIds: String(HOOD) } }));
  await app.settled();
  expect(pieces(app)[HOOD]).toBeUndefined();
});

it("keeps the quantity in a guest's cart between one and the purchase limit", async () => {
  const app = await openTestApp();
  await add(app, HOOD, 2, 5);
  await expect(add(app, HOOD, 4, 5)).resolves.toBe(false);
  await waitFor(() => screen.getByText('您的购买数量超出限购数量'));
  await add(app, HOOD, -3, 5);
  await waitFor(() => expect(app.store.getState().cart.cartCount).toBe(1));
});
