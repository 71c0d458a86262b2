import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Toast } from 'app/components/overlay/Toast';
import { getCurrentScreen } from 'app/core/navigation/state';
import { wait } from 'app/core/wait';
import { simulateDevice } from 'app/testing/simulateDevice';
import { openTestApp } from 'app/testing/testApp';
import { TEST_ORDERS } from 'backend/domain/seedOrders/testOrders';

const shopper = { as: '13800000001' };
const { unpaid, paid, sent, soonReceived } = TEST_ORDERS;

async function search(id: number) {
  const app = await openTestApp(shopper);
  await app.open('OrderSearch');
  fireEvent.changeText(screen.getByPlaceholderText('请输入商品名称/订单号查询'), ` ${id} `);
  await app.press('搜索');
  return app;
}

test('a rejected cancellation shows no success message and can be repeated', async () => {
  const { press, backend } = await search(unpaid);
  backend.addFault('POST /api/quorvel/buyer/order/cancel 400');
  await press('取消订单');
  await press('确定');
  expect(screen.queryByText('取消订单成功')).toBeNull();
  backend.state.faults.length = 0;
  await press('取消订单');
  // The success message must appear even if the list fails to reload.
  backend.addFault('GET /api/quorvel/buyer/order/paging 500');
  // Start waiting before the press, because the error of the list soon replaces this message.
  const message = screen.findByText('取消订单成功');
  await press('确定');
  await message;
  await screen.findByText('已取消');
  expect(screen.queryByText('立即付款')).toBeNull();
});

test("the cashier doesn't open while the dialog asks whether to cancel the order", async () => {
  const { press, backend, store } = await search(unpaid);
  const respond = backend.holdResponse(`GET /api/quorvel/order/${unpaid}/detail`);
  fireEvent.press(await screen.findByText('立即付款'));
  await press('取消订单');
  await act(async () => respond());
  await act(() => wait(400));
  expect(store.getState().router.currentRoute).toBe('OrderSearch');
  expect(screen.getByText('确定')).toBeTruthy();
});

test("an order can't be paid while it is being cancelled", async () => {
  const { press, backend } = await search(unpaid);
  const respond = backend.holdResponse('POST /api/quorvel/buyer/order/cancel');
  await press('取消订单');
  fireEvent.press(await screen.findByText('确定'));
  await waitFor(() => expect(backend.requestsTo('POST /api/quorvel/buyer/order/cancel')).toHaveLength(1));
  fireEvent.press(screen.getByText('立即付款', { includeHiddenElements: true }));
  await screen.findByText('该订单正在处理中...');
  respond();
});

test.each([
  ['long before', '您暂时不能延长自动收货时间，距离系统自动确认收货3天内才可申请延长收货。', sent],
  ['shortly before', '每笔订单只能延长一次哦.', soonReceived],
])('pressing 延长收货 %s the receipt is confirmed automatically shows "%s"', async (_, text, id) => {
  const { press } = await search(id);
  await press('延长收货');
  await screen.findByText(text);
});

test('after an order was cancelled on its own screen, the list shows that before it has reloaded', async () => {
  const { press, open, back, backend, store } = await openTestApp(shopper);
  await open('OrderList', { activeTabIndex: '1' });
  await press('小曜 8公斤超薄滚筒洗衣机 46厘米 小户型');
  backend.addFault('GET /api/quorvel/buyer/order/paging 300ms');
  await press('取消订单');
  await press('确定');
  await screen.findByText('已取消');
  await back();
  expect(store.getState().router.currentRoute).toBe('OrderList');
  await screen.findByText('已取消');
});

test.each([
  ['is accepted', {}, '申请退款成功'],
  ['loses its response', { isResponseLost: true }, /^网络中断，申请可能已经成功/],
])(
  'a refund request that %s after the user has left shows a message and updates the order row',
  async (_, fault, message) => {
    const { press, navigation, backend } = await search(paid);
    await press('申请退款');
    await press('请选择');
    await press('不想要了');
    const call = 'POST /api/buyer/order/refund';
    const respond = backend.holdResponse(call, fault);
    fireEvent.press(screen.getByText('提交'));
    await waitFor(() => expect(backend.requestsTo(call)).toHaveLength(1));
    act(() => navigation.goBack());
    respond();
    await screen.findByText(message);
    expect(screen.queryByText('去查看')).toBeNull();
    await screen.findByText('退货款中心');
  },
);

test('lists a new order even if the buyer left the checkout before the server responded', async () => {
  const { open, navigation, settled, backend } = await openTestApp(shopper);
  await open('PreOrder', { skuIdAndQuantity: [{ skuId: 1010201, quantity: 1 }] });
  const respond = backend.holdResponse('POST /api/quorvel/order');
  fireEvent.press(screen.getByText('提交订单'));
  await waitFor(() => expect(backend.requestsTo('POST /api/quorvel/order')).toHaveLength(1));
  act(() => navigation.goBack());
  await navigation.navigate('OrderList', { activeTabIndex: '1' });
  const unpaidOrders = (await screen.findAllByText('立即付款')).length;
  respond();
  await screen.findByText(/订单已提交，请尽快完成支付/);
  await settled();
  await waitFor(() => expect(screen.getAllByText('立即付款')).toHaveLength(unpaidOrders + 1));
});

test('after quick taps on 修改收货信息 of two orders, the form opens for the last one', async () => {
  const { open, settled, store, backend } = await openTestApp(shopper);
  await open('OrderList', { activeTabIndex: '2' });
  const call = 'GET /api/quorvel/buyer/order/receiver-infos';
  const responders = [backend.holdResponse(call, { times: 1 }), backend.holdResponse(call)];
  const buttons = await screen.findAllByText('修改收货信息');
  fireEvent.press(buttons[0]);
  await waitFor(() => expect(backend.requestsTo(call)).toHaveLength(1));
  fireEvent.press(buttons[buttons.length - 1]);
  await waitFor(() => expect(backend.requestsTo(call)).toHaveLength(2));
  responders[0]();
  await wait(500);
  responders[1]();
  await settled();
  const { routeName, params } = getCurrentScreen(store.getState().router);
  expect(routeName).toBe('UpdateReceiver');
  expect(backend.requestsTo(call)[1].query).toEqual({
    shopOrderId: `${(params as { orderId: number }).orderId}`,
  });
});

test("an order that has expired overnight can't be paid when the user returns to the app", async () => {
  const { open, advanceTime, settled } = await openTestApp(shopper);
  await open('OrderList', { activeTabIndex: '1' });
  screen.getByText('支付定金');
  advanceTime(25 * 3_600_000);
  act(() => simulateDevice.setAppState('active'));
  await settled();
  screen.getAllByText('支付尾款');
  expect(screen.queryByText('支付定金')).toBeNull();
});

test('removes an order from the unpaid ones after it was cancelled in the search results', async () => {
  const { open, press, back } = await openTestApp(shopper);
  await open('OrderList', { activeTabIndex: '1' });
  const name = '小曜 8公斤超薄滚筒洗衣机 46厘米 小户型';
  screen.getByText(name);
  await press('搜索订单');
  fireEvent.changeText(screen.getByPlaceholderText('请输入商品名称/订单号查询'), `${unpaid}`);
  await press('搜索');
  await press('取消订单');
  await press('确定');
  await screen.findByText('已取消');
  await back();
  await waitFor(() => expect(screen.queryByText(name)).toBeNull());
});

test('after the buyer confirms a delivery, the Me tab shows the earned points and the next parcel', async () => {
  const { open, press, back, store } = await openTestApp(shopper);
  await open('Me');
  screen.getByText('5200');
  await press('待收货');
  fireEvent.press(screen.getAllByText('确认收货')[1]);
  await press('确定');
  await back();
  await screen.findByText('6861');
  await waitFor(() => expect(store.getState().user.expressTop?.orderId).toBe(TEST_ORDERS.brandDelivery));
});

test.each(['GET /api/quorvel/order/count', 'GET /api/quorvel/express/top'])(
  'after the buyer confirms a delivery, no error replaces the success message if %s fails',
  async (call) => {
    const { press, backend } = await search(sent);
    const showMessage = jest.spyOn(Toast, 'info');
    backend.addFault(`${call} 500`);
    const { length } = backend.requestsTo(call);
    await press('确认收货');
    await press('确定');
    await waitFor(() => expect(backend.requestsTo(call)).toHaveLength(length + 1));
    // Errors of background requests appear after 300 ms.
    await wait(500);
    expect(showMessage).not.toHaveBeenCalled();
  },
);

test("a stale response doesn't bring back 确认收货 after the buyer has confirmed the delivery", async () => {
  const { advanceTime, backend, settled } = await search(sent);
  const paging = 'GET /api/quorvel/buyer/order/paging';
  const respond = backend.holdResponse(paging, { isHandledBeforeDelay: true, times: 1 });
  advanceTime(3_600_000);
  simulateDevice.setAppState('active');
  await waitFor(() => expect(backend.requestsTo(paging)).toHaveLength(2));
  fireEvent.press(screen.getByText('确认收货'));
  fireEvent.press(await screen.findByText('确定'));
  const isReceived = () => expect(screen.queryByText('确认收货')).toBeNull();
  await screen.findByText('确认收货成功');
  await waitFor(isReceived);
  respond();
  await settled();
  isReceived();
});
