import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Popup } from 'app/components/sheet/Popup';
import { wait } from 'app/core/wait';
import { openTestApp } from 'app/testing/testApp';
import { TEST_ITEMS } from 'backend/domain/catalog/testItems';

test('adds the variant that the user has selected to the cart, with its own price', async () => {
  const { open, press, backend, store } = await openTestApp({ as: '13800000001' });
  await open('Item', { itemId: 10102 });
  const [entry] = store.getState().item.itemStack;
  const other = entry.item.skus.find(({ id }) => id !== entry.selectedSku?.id);
  await press('加入购物车');
  const value = other?.attrs?.find(
    ({ attrKey, attrVal }) =>
      entry.selectedSku?.attrs?.find((own) => own.attrKey === attrKey)?.attrVal !== attrVal,
  )?.attrVal as string;
  await press(value);
  await press('增加');
  await press('确定');
  await screen.findByText('加入购物车成功');
  const [{ body }] = backend.requestsTo('POST /api/quorvel/carts');
  const picked = store.getState().item.itemStack[0].selectedSku;
  expect(picked?.attrs?.some(({ attrVal }) => attrVal === value)).toBe(true);
  expect(body).toMatchObject({
    skuId: String(picked?.id),
    quantity: '2',
    snapshotPrice: String(picked?.price),
  });
});

test('adds the item once if the user confirms again while the first request is in flight', async () => {
  const { open, press, backend } = await openTestApp({ as: '13800000001' });
  const respond = backend.holdResponse('POST /api/quorvel/carts');
  await open('Item', { itemId: 10102 });
  await press('加入购物车');
  fireEvent.press(screen.getByText('确定'));
  await act(() => wait(350));
  Popup.hide();
  fireEvent.press(await screen.findByText('加入购物车'));
  fireEvent.press(await screen.findByText('确定'));
  respond();
  await screen.findByText(/加入购物车成功/);
  expect(backend.requestsTo('POST /api/quorvel/carts')).toHaveLength(1);
});

test('an open booking can only be booked, even if the user pressed 立即购买 before it had loaded', async () => {
  const { navigation, store, backend } = await openTestApp({ as: '13800000001' });
  const respond = backend.holdResponse('GET /api/quorvel/item/*/full-promotion');
  void navigation.navigate('Item', { itemId: TEST_ITEMS.bookingOpen });
  fireEvent.press(await screen.findByText('立即购买'));
  respond();
  fireEvent.press(await screen.findByText('确定'));
  await screen.findByText('预约');
  expect(store.getState().router.currentRoute).toBe('Item');
});

test('adding an item shows a success message even if the coupons fail to load', async () => {
  const { open, press, backend } = await openTestApp({ as: '13800000001' });
  backend.addFault('GET /api/quorvel/coupon/sendment/* 500');
  await open('Item', { itemId: 10102 });
  await press('加入购物车');
  await press('确定');
  await screen.findByText('加入购物车成功');
});

test('adding an item shows a success message even if the user has closed the sheet and the cart fails to reload', async () => {
  const { open, press, backend, settled } = await openTestApp({ as: '13800000001' });
  await open('Item', { itemId: 10102 });
  await press('加入购物车');
  const respond = backend.holdResponse('POST /api/quorvel/carts');
  backend.addFault('GET /api/quorvel/user/cart 500');
  fireEvent.press(screen.getByText('确定'));
  Popup.hide();
  respond();
  await screen.findByText(/加入购物车成功/);
  await settled();
  await act(() => wait(350));
  expect(backend.requestsTo('GET /api/quorvel/user/cart')).toHaveLength(1);
  expect(screen.queryByText(/稍后重试/)).toBeNull();
});

test("doesn't ask the user to try again if the cart may already contain the item", async () => {
  const { open, press, backend } = await openTestApp({ as: '13800000001' });
  await open('Item', { itemId: TEST_ITEMS.reduction });
  await press('加入购物车');
  backend.addFault('POST /api/quorvel/carts lost');
  backend.addFault('GET /api/* 502');
  await press('确定');
  await screen.findByText('加入结果未知');
  await act(() => wait(350));
  expect(screen.queryByText(/稍后重试/)).toBeNull();
});

test('a double tap on 立即抢购 opens the checkout once, with the flash sale promotion', async () => {
  const { open, press, store } = await openTestApp({ as: '13800000001' });
  await open('Item', { itemId: TEST_ITEMS.flashSale });
  await press('立即抢购');
  const confirm = screen.getAllByText('立即抢购').at(-1);
  fireEvent.press(confirm as never);
  fireEvent.press(confirm as never);
  await waitFor(() => expect(store.getState().router.currentRoute).toBe('PreOrder'));
  const { routes } = store.getState().router;
  expect(routes.filter(({ routeName }) => routeName === 'PreOrder')).toHaveLength(1);
  const { promotions, selectedSku } = store.getState().item.itemStack[0];
  expect(routes.at(-1)?.params).toEqual({
    skuIdAndQuantity: [
      { skuId: selectedSku?.id, quantity: 1, promotionId: promotions.skuPromotions[0].promotion.id },
    ],
    type: 26,
  });
});

test('keeps a variant that the user selects while the item loads', async () => {
  const { navigation, store, settled, backend } = await openTestApp();
  const { skus } = backend.state.catalog.get(10102) ?? { skus: [] };
  backend.addFault('GET /api/quorvel/item/*/full-promotion 200ms');
  await act(() => navigation.navigate('Item', { itemId: 10102, callback: () => ({ item: { skus } }) }));
  await act(() =>
    store.dispatch({ type: 'item/setSelectedSku', payload: { itemId: 10102, selectedSku: skus[1] } }),
  );
  await settled();
  const [{ selectedSku, extensionList }] = store.getState().item.itemStack;
  expect(selectedSku?.id).toBe(skus[1].id);
  expect(extensionList.length).toBeGreaterThan(0);
});

test('after quickly selecting two variants, keeps the second one with its own services', async () => {
  const { open, store, settled, backend } = await openTestApp();
  await open('Item', { itemId: 10101 });
  const { skus } = store.getState().item.itemStack[0].item;
  const choose = (selectedSku: (typeof skus)[number]) =>
    act(() => void store.dispatch({ type: 'item/setSelectedSku', payload: { itemId: 10101, selectedSku } }));
  backend.addFault(`GET /api/quorvel/vas/strategies/sku/${skus[1].id} 300ms`);
  choose(skus[1]);
  backend.addFault(`GET /api/quorvel/vas/strategies/sku/${skus[2].id} []`);
  choose(skus[2]);
  expect(store.getState().item.itemStack[0].selectedSku?.id).toBe(skus[2].id);
  await waitFor(() => expect(backend.state.recordedRequests.every(({ status }) => status)).toBe(true));
  await settled();
  expect(store.getState().item.itemStack[0]).toMatchObject({
    selectedSku: { id: skus[2].id },
    extensionList: [],
  });
});
