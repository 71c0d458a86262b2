import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { wait } from 'app/core/wait';
import { simulateDevice } from 'app/testing/simulateDevice';
import { openTestApp } from 'app/testing/testApp';
import { findGoods } from 'backend/domain/catalog/catalog';
import { TEST_ITEMS } from 'backend/domain/catalog/testItems';

test('shows the staff offers of an open item after an employee has logged in', async () => {
  const { open, store, settled } = await openTestApp();
  await open('Item', { itemId: TEST_ITEMS.staffPurchase });
  expect(screen.queryByText('立即尊享')).toBeNull();
  const user = { loginBy: '13800000002', password: 'Aa123456', isCompany: false };
  await act(() => store.dispatch({ type: 'user/login', payload: { user, isFastLogin: false } }));
  await settled();
  await screen.findByText('立即尊享');
});

test('shows a message for an unknown item, and keeps the item on the screen below', async () => {
  const { open, back, store } = await openTestApp();
  await open('Item', { itemId: 10102 });
  await open('Item', { itemId: 99999 });
  await screen.findByText('未找到商品信息');
  await back();
  await waitFor(() => expect(store.getState().item.itemStack).toHaveLength(1));
  await screen.findByText('立即购买');
});

test('pressing 重新加载 opens an item that failed to load', async () => {
  const { open, press, backend } = await openTestApp();
  backend.addFault('GET /api/quorvel/item/*/full-promotion 500');
  await open('Item', { itemId: 10102 });
  backend.state.faults.length = 0;
  await press('重新加载');
  await screen.findByText('送至');
});

test.each([
  ['rating', '好评率 95%', 'GET /api/comment/summary/detail/10102'],
  ['gift', '赠品', 'GET /api/quorvel/gift-promotion/gift-items'],
])('after a failed request, loads the %s when the user returns to the item', async (_, text, call) => {
  jest.spyOn(console, 'error').mockImplementation();
  const { open, back, backend, settled } = await openTestApp({ as: '13800000001' });
  backend.addFault(`${call} 500`);
  await open('Item', { itemId: 10102 });
  expect(screen.queryByText(text)).toBeNull();
  backend.state.faults.length = 0;
  await open('Item', { itemId: 10103 });
  await back();
  act(() => simulateDevice.setAppState('active'));
  await settled();
  expect(screen.getByText(text)).toBeOnTheScreen();
});

test('reloads the promotions once when a flash sale ends or, if that fails, again when the network is back', async () => {
  const { open, store, backend } = await openTestApp();
  await open('Item', { itemId: TEST_ITEMS.flashSale });
  const [entry] = store.getState().item.itemStack;
  const [sale] = entry.promotions.skuPromotions;
  const promotion = { ...sale.promotion, endAt: Date.now() - entry.diffTime + 100 };
  const loads = () =>
    backend.requestsTo(`GET /api/quorvel/item/${TEST_ITEMS.flashSale}/full-promotion`).length;
  const previous = loads();
  backend.addFault('GET /api/quorvel/item/*/full-promotion 500');
  act(
    () =>
      void store.dispatch({
        type: 'item/success',
        payload: {
          itemId: TEST_ITEMS.flashSale,
          currentPromotion: { ...sale, isStart: true, currentSkuInfo: sale.skuWithPromotions[0], promotion },
        },
      }),
  );
  await waitFor(() => expect(loads()).toBe(previous + 1));
  await act(() => wait(1500));
  expect(loads()).toBe(previous + 1);
  simulateDevice.setOnline(false);
  simulateDevice.setOnline(true);
  await waitFor(() => expect(loads()).toBe(previous + 2));
});

test('leaves out sections for which the server returns no data', async () => {
  const { open, backend } = await openTestApp();
  for (const path of ['quorvel/comment/best', 'comment/summary/*', 'recommendations', 'coupon/find'])
    backend.addFault(`GET /api/${path} null`);
  await open('Item', { itemId: TEST_ITEMS.bookingWithCoupons });
  await screen.findByText('用户评价()');
  expect(screen.queryByText('好评率', { exact: false })).toBeNull();
});

test('the store has an entry for each open item screen, and removes it when the screen closes', async () => {
  const { open, back, press, store } = await openTestApp();
  const getOpenItemIds = () => store.getState().item.itemStack.map(({ itemId }) => itemId);
  for (const itemId of [10101, 10102, 10101, 10104]) await open('Item', { itemId });
  await waitFor(() => expect(getOpenItemIds()).toEqual([10102, 10101, 10104]));
  await back();
  await waitFor(() => expect(getOpenItemIds()).toEqual([10102, 10101]));
  await press('立即购买');
  await screen.findByText('增值保障');
});

test("failed loads aren't retried after the item was closed", async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { open, back, backend, settled } = await openTestApp({ as: '13800000001' });
  const calls = ['GET /api/comment/item/10102', 'GET /api/quorvel/gift-promotion/gift-items'];
  for (const call of calls) backend.addFault(`${call} 500`);
  await open('Item', { itemId: 10102 });
  await back();
  act(() => simulateDevice.setAppState('active'));
  await settled();
  expect(calls.map((call) => backend.requestsTo(call).length)).toEqual([1, 1]);
});

test('shows no delivery date for an item that is no longer sold', async () => {
  const { open, backend } = await openTestApp();
  await open('Item', { itemId: 10102 });
  await screen.findByText(/^现在下单/);
  findGoods(backend.state.catalog, 10104).item.status = -1;
  await open('Item', { itemId: 10104 });
  await screen.findByText('该商品已下架');
  expect(screen.queryAllByText(/^现在下单/)).toHaveLength(0);
});

test('claims a coupon for a guest after the login', async () => {
  const { open, press, settled } = await openTestApp();
  await open('Item', { itemId: TEST_ITEMS.spendAndSave });
  await press('领券');
  fireEvent.press((await screen.findAllByText('点击领取'))[0]);
  await press('登录');
  await press('密码登录');
  fireEvent.changeText(screen.getByLabelText('账号'), '13800000001');
  fireEvent.changeText(screen.getByLabelText('密码'), 'Aa123456');
  fireEvent.press(screen.getByText(/您已阅读了解并同意/));
  await press('登录');
  await settled();
  await screen.findByText('领取成功');
});
