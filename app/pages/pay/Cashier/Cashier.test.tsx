import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { App } from 'app/App';
import { type PaymentAppResult, payInApp } from 'app/components/thirdPartyApps/payInApp';
import type { AppStore } from 'app/core/store/createApp';
import { simulateDevice } from 'app/testing/simulateDevice';
import { openTestApp } from 'app/testing/testApp';
import { findOrder } from 'backend/domain/ledger';
import { cancelOrder } from 'backend/domain/orders/orderChanges';
import { completePayment } from 'backend/domain/payments/pay';
import { DAY } from 'backend/domain/seededRandom';
import { TEST_ORDERS } from 'backend/domain/seedOrders/testOrders';
import { getPaymentChannels } from './channels';

jest.mock('app/components/thirdPartyApps/payInApp');
const inApp = jest.mocked(payInApp);

const { unpaid, depositDue, finalDue } = TEST_ORDERS;
const first = { orderIds: [unpaid], fee: 166100, orderType: 1 };
const second = { orderIds: [depositDue], fee: 20000, orderType: 1, stage: 1 };
const PAY = 'POST /api/quorvel/order/pay';

/** Starts a payment through a channel that the cashier doesn't offer. */
function beginPayment({ dispatch }: AppStore, channel: string) {
  const props = { navigation: { navigate: jest.fn(), dispatch: jest.fn(), goBack() {}, setParams() {} } };
  return dispatch({
    type: 'pay/pay',
    payload: { param: { ...first, channel }, appCb: jest.fn(), props },
  });
}

/** Simulates a payment in another app. Returns a function that brings the buyer back with a result. */
function payElsewhere() {
  let returnFromApp = (_: PaymentAppResult) => {};
  inApp.mockReturnValue(
    new Promise((resolve) => {
      returnFromApp = resolve;
    }),
  );
  return (response: PaymentAppResult) => act(async () => returnFromApp(response));
}

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation();
  inApp.mockReset().mockResolvedValue({ success: true });
});

test.each([
  ['the official shop', 1, 'true', 'mockpay alipay-app wechatpay-app unionpay-app'],
  ['the official shop', '1', 'false', 'alipay-app wechatpay-app unionpay-app'],
  ['the official shop', 1, undefined, 'alipay-app wechatpay-app unionpay-app'],
  ['a partner shop', 2, 'true', 'cpcn-yiqifu-wx-app cpcn-yiqifu-ali-app'],
  ['an unknown shop', undefined, 'true', 'cpcn-yiqifu-wx-app cpcn-yiqifu-ali-app'],
])(
  'for orders from %s (type %p), with the mock payment setting %p, the cashier offers %s',
  (_, orderType, setting, codes) => {
    expect(
      getPaymentChannels(orderType, setting)
        .map(({ code }) => code)
        .join(' '),
    ).toBe(codes);
  },
);

test('if the order summary failed to load, pressing a payment method reloads it instead of paying', async () => {
  const { open, press, backend } = await openTestApp({ as: '13800000001' });
  await open('Cashier', first);
  backend.addFault('GET /api/quorvel/order/info 504');
  await open('Cashier', second);
  const previousCount = backend.requestsTo('GET /api/quorvel/order/info').length;
  await press('支付宝');
  expect(backend.requestsTo(PAY)).toEqual([]);
  expect(backend.requestsTo('GET /api/quorvel/order/info')).toHaveLength(previousCount + 1);
  backend.state.faults.length = 0;
  await press('重新加载');
  await press('支付宝');
  expect(backend.requestsTo(PAY).map(({ body }) => body)).toEqual([
    { channel: 'alipay-app', orderIds: [depositDue], stage: 1 },
  ]);
  await screen.findByText('支付成功');
});

test('shows no deadline for an order without one', async () => {
  const { open, backend } = await openTestApp({ as: '13800000001' });
  backend.addFault('GET /api/quorvel/order/info {"fee":166100,"payExpireSeconds":""}');
  await open('Cashier', first);
  await screen.findByText('支付宝');
  expect(screen.queryByText('已过期，请重新下单')).toBeNull();
});

test('shows the days of a deadline that is more than a day away', async () => {
  const { open } = await openTestApp({ as: '13800000001' });
  await open('Cashier', { orderIds: [finalDue], orderType: 1, stage: 2 });
  await screen.findByText(/^请在1天23:59:\d\d内完成支付$/);
});

test("a closed order can't be paid, and the buyer can leave without a confirmation", async () => {
  const { open, press, backend, store, advanceTime } = await openTestApp({ as: '13800000001' });
  const respond = backend.holdResponse('GET /api/quorvel/order/info');
  advanceTime(3 * DAY);
  const opening = open('Cashier', first);
  fireEvent.press(await screen.findByText('支付宝'));
  respond();
  await opening;
  expect(backend.requestsTo('GET /api/quorvel/order/info')).toHaveLength(1);
  expect(screen.queryByText('支付宝')).toBeNull();
  await press('返回');
  expect(store.getState().router.currentRoute).toBe('OrderList');
});

test("doesn't show the result of a payment in the cashier for another order", async () => {
  const returnFromApp = payElsewhere();
  const { open, press } = await openTestApp({ as: '13800000001' });
  await open('Cashier', first);
  await press('微信');
  await open('Cashier', second);
  await returnFromApp({ success: true });
  expect(screen.queryByText('支付成功')).toBeNull();
  expect(screen.getByText(String(depositDue))).toBeTruthy();
});

test("a cancelled payment doesn't hide that a later one has succeeded", async () => {
  const { open, press } = await openTestApp({ as: '13800000001' });
  await open('Cashier', first);
  const returnFromApp = payElsewhere();
  await press('微信');
  inApp.mockResolvedValue({ success: true });
  await press('支付宝');
  await returnFromApp({ success: false, errorMessage: '支付已取消' });
  expect(screen.getByText('支付成功')).toBeTruthy();
  expect(screen.queryByText('支付已取消')).toBeNull();
});

test('after the second of two payments is cancelled, shows that the first one has succeeded', async () => {
  payElsewhere();
  const { open, press, backend } = await openTestApp({ as: '13800000001' });
  await open('Cashier', first);
  await press('微信');
  const earlier = backend.state.ledger.payments.at(-1)?.id ?? 0;
  const returnFromApp = payElsewhere();
  await press('支付宝');
  completePayment(backend.state, earlier);
  await returnFromApp({ success: false, errorMessage: '支付已取消' });
  await screen.findByText('支付成功');
});

test('a finished payment closes the dialog that asks whether to leave', async () => {
  const returnFromApp = payElsewhere();
  const { open, press } = await openTestApp({ as: '13800000001' });
  await open('Cashier', first);
  await press('微信');
  await press('返回');
  await screen.findByText('确认离开支付？');
  await returnFromApp({ success: true });
  await press('返回首页');
  expect(screen.queryByText('确认离开支付？')).toBeNull();
});

test.each([
  ['微信', PAY, '确认离开支付？', 'Cashier', { ...first }],
  [
    '支付尾款',
    'PUT /api/quorvel/order/presale/final',
    '确认离开尾款支付？',
    'PreSaleFinalPay',
    { orderId: finalDue, fee: 20000, quorvelSubmittedSkus: [], orderType: 1 },
  ],
] as const)(
  'after pressing %s, a late response closes the dialog that asks whether to leave',
  async (button, call, question, route, params) => {
    payElsewhere();
    const { open, backend, settled } = await openTestApp({ as: '13800000001' });
    await open(route, params as never);
    const respond = backend.holdResponse(call);
    fireEvent.press(screen.getByText(button));
    await waitFor(() => expect(backend.requestsTo(call)).toHaveLength(1));
    fireEvent.press(screen.getByLabelText('返回'));
    await screen.findByText(question);
    respond();
    await settled();
    expect(screen.queryByText(question)).toBeNull();
  },
);

test('shows the result of a payment to a buyer who has left the cashier and come back', async () => {
  const returnFromApp = payElsewhere();
  const { open, press } = await openTestApp({ as: '13800000001' });
  await open('Cashier', first);
  await press('微信');
  await open('Home');
  await open('Cashier', first);
  await returnFromApp({ success: true });
  await screen.findByText('支付成功');
});

test.each([
  ['before', true, '支付成功'],
  ['after', false, '支付失败'],
])(
  'shows the result of a payment that finishes %s Android recreates the window',
  async (when, success, message) => {
    const returnFromApp = payElsewhere();
    const { open, press, store, navigation } = await openTestApp({ as: '13800000001' });
    await open('Cashier', first);
    await press('微信');
    if (when === 'before') await returnFromApp({ success });
    screen.unmount();
    render(<App store={store} navigation={navigation} />);
    if (when === 'after') await returnFromApp({ success });
    await screen.findByText(message);
  },
);

test.each([
  ['{"success":false,"message":"订单已超时关闭，请重新下单"}', '订单已超时关闭，请重新下单'],
  ['{"success":false,"code":4003}', '{"success":false,"code":4003}'],
])('a payment rejected with %s shows %s', async (response, message) => {
  const { open, press, backend } = await openTestApp({ as: '13800000001' });
  await open('Cashier', first);
  backend.addFault(`${PAY} ${response}`);
  await press('支付宝');
  await screen.findByText(message);
});

test.each([
  ['a payment', first],
  ['the final payment of a presale', { ...first, orderIds: [finalDue], stage: 2 }],
])('if the response to %s was lost, a second attempt shows that the order is paid', async (_, payment) => {
  const { open, press, backend } = await openTestApp({ as: '13800000001' });
  await open('Cashier', payment);
  backend.addFault(`${PAY} lost`);
  await press('模拟支付');
  backend.state.faults.length = 0;
  expect(screen.queryByText('支付成功')).toBeNull();
  await press('支付宝');
  await screen.findByText('支付成功');
});

test("falls back to Alipay's web page if its app isn't installed", async () => {
  inApp.mockResolvedValue({ success: false, error: 'alipay.not.install' });
  const { open, press, backend, store } = await openTestApp({ as: '13800000001' });
  await open('Cashier', first);
  await press('支付宝');
  await waitFor(() => expect(store.getState().router.currentRoute).toBe('AliPayWap'));
  expect(backend.requestsTo(PAY).map(({ body }) => (body as { channel: string }).channel)).toEqual([
    'alipay-app',
    'alipay-wap',
  ]);
});

test('closes the QR code once it has been paid on another phone', async () => {
  const { open, store, backend } = await openTestApp({ as: '13800000001' });
  await open('Cashier', first);
  await act(() => beginPayment(store, 'cpcn-wx-web'));
  await screen.findByText('请使用微信扫一扫');
  completePayment(backend.state, backend.state.ledger.payments.at(-1)?.id ?? 0);
  await screen.findByText('支付成功');
  expect(screen.queryByText('请使用微信扫一扫')).toBeNull();
});

test("doesn't show a payment as successful just because the server has accepted the request", async () => {
  const { open, store, backend } = await openTestApp({ as: '13800000001' });
  await open('Cashier', first);
  backend.addFault(`${PAY} {"success":true}`);
  await act(() => beginPayment(store, 'unionpay-wap'));
  await screen.findByText('是否支付成功');
});

test('hides the payment methods if the order was cancelled on another device', async () => {
  const { open, press, backend } = await openTestApp({ as: '13800000001' });
  await open('Cashier', first);
  cancelOrder(backend.state, findOrder(backend.state.ledger, unpaid), 'buyer');
  await press('微信');
  await screen.findByText('重新加载');
  expect(screen.queryByText('微信')).toBeNull();
});

test('shows that an order is paid if the buyer switches back from the payment app by hand', async () => {
  payElsewhere();
  const { open, press, backend } = await openTestApp({ as: '13800000001' });
  await open('Cashier', first);
  await press('微信');
  const payment = backend.state.ledger.payments.at(-1);
  completePayment(backend.state, payment?.id ?? 0);
  act(() => simulateDevice.setAppState('active'));
  await screen.findByText('支付成功');
});
