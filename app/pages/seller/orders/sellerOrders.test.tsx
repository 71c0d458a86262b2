import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { wait } from 'app/core/wait';
import { simulateDevice } from 'app/testing/simulateDevice';
import { openTestApp } from 'app/testing/testApp';
import { decideAfterSale } from 'backend/domain/afterSales/afterSaleActions';
import { findOrder } from 'backend/domain/ledger';
import { TEST_SELLER_ORDERS } from 'backend/domain/seedOrders/testSellerOrders';

const owner = { as: '13800000005' };
const { unpaid, received, refundRequested } = TEST_SELLER_ORDERS;

test('the price dialog stays open if the request fails, and a retry sends the price in fen', async () => {
  const { open, press, backend } = await openTestApp(owner);
  const line = unpaid * 10 + 1;
  const call = `PUT /api/quorvel/order/${line}/modify-price`;
  await open('SellerOrderList', { orderId: unpaid });
  fireEvent.press((await screen.findAllByText('修改价格'))[0]);
  fireEvent.changeText(await screen.findByLabelText('成交价'), '319.99');
  backend.addFault(`${call} 500`);
  await press('确定');
  expect(screen.queryByText('修改价格成功')).toBeNull();
  backend.state.faults.length = 0;
  await press('确定');
  await screen.findByText('修改价格成功');
  expect(backend.requestsTo(call).map(({ query }) => query)).toEqual([{ fee: '31999' }, { fee: '31999' }]);
  expect(findOrder(backend.state.ledger, unpaid).lines[0].cuts.change).toBe(31_999 - 36_800);
});

test("a price form that loads slowly doesn't cover a dialog that was opened in the meantime", async () => {
  const { open, settled, backend } = await openTestApp(owner);
  await open('SellerOrderList', { orderId: unpaid });
  const respond = backend.holdResponse('GET /api/order/allocation');
  fireEvent.press((await screen.findAllByText('修改价格'))[0]);
  fireEvent.press(screen.getByText('关闭订单'));
  await screen.findByText('您确定关闭该订单吗？');
  respond();
  await settled();
  expect(screen.queryByLabelText('成交价')).toBeNull();
});

test('a refund request can be approved only after its own data has loaded', async () => {
  const { open, press, backend } = await openTestApp(owner);
  const requests = backend.state.ledger.afterSales;
  const { id } = requests.find(({ orderId }) => orderId === refundRequested) ?? { id: 0 };
  await open('SellerRefundDetail', { id });
  await screen.findByText('同意');
  backend.addFault(`GET /api/quorvel/seller/refund/${id + 1}/detail 500`);
  await open('SellerRefundDetail', { id: id + 1 });
  await screen.findByText('重新加载');
  expect(screen.queryByText('同意')).toBeNull();
  backend.state.faults.length = 0;
  await press('重新加载');
  await screen.findByText(`${id + 1}`);
  await press('同意');
  await press('确定');
  expect(screen.getByPlaceholderText('请输入买家手机号')).toBeOnTheScreen();
});

test('reloads the remarks of an order when the user returns from another order', async () => {
  const { open, back } = await openTestApp(owner);
  await open('SellerOrderNote', { orderId: received });
  await open('SellerOrderDetail', { orderId: unpaid });
  await back();
  expect(await screen.findByText('暂无备注信息')).toBeOnTheScreen();
});

test('a double tap ships an order once, even if the response is slow', async () => {
  const { open, press, backend } = await openTestApp(owner);
  const ship = 'POST /api/quorvel/seller/ship';
  await open('SellerOrderList', { orderId: TEST_SELLER_ORDERS.toShip });
  await press('确认发货');
  const respond = backend.holdResponse(ship);
  const confirmButton = await screen.findByText('确定');
  fireEvent.press(confirmButton);
  fireEvent.press(confirmButton);
  await waitFor(() => expect(backend.requestsTo(ship)).toHaveLength(1));
  fireEvent.press(confirmButton);
  respond();
  await screen.findByText('发货成功');
  expect(backend.requestsTo(ship)).toHaveLength(1);
});

test('if the response to a refund request is lost after the seller has left the form, the order row is updated', async () => {
  const { open, press, backend, navigation } = await openTestApp(owner);
  await open('SellerOrderList', { orderId: received });
  await press('发起售后');
  await press('仅退款');
  await press('请选择');
  await press('退差价');
  fireEvent.changeText(screen.getByLabelText('退款金额'), '10');
  const call = 'POST /api/quorvel/seller/order/return/confirmed';
  const respond = backend.holdResponse(call, { isResponseLost: true });
  fireEvent.press(screen.getByText('提交'));
  await waitFor(() => expect(backend.requestsTo(call)).toHaveLength(1));
  navigation.goBack();
  respond();
  await screen.findByText(/申请可能已经成功/);
  await waitFor(() => expect(screen.queryByText('发起售后')).toBeNull());
});

test('shows new refund requests when the owner returns to the app the next morning', async () => {
  const { open, advanceTime, backend } = await openTestApp(owner);
  const { afterSales } = backend.state.ledger;
  const requests = afterSales.splice(0);
  await open('SellerRefundList');
  await screen.findAllByText('售后详情');
  expect(screen.queryByText('申请退货')).toBeNull();
  afterSales.push(...requests);
  advanceTime(8 * 3_600_000);
  simulateDevice.setAppState('active');
  await screen.findByText('申请退货');
});

test("a payment countdown that ends after the session has expired doesn't open the login", async () => {
  const { open, advanceTime, backend, settled } = await openTestApp(owner);
  await open('SellerOrderDetail', { orderId: unpaid });
  await screen.findByText(/内完成支付/);
  backend.state.sessions.clear();
  advanceTime(24 * 3_600_000);
  simulateDevice.setAppState('active');
  await waitFor(() => expect(screen.queryByText(/内完成支付/)).toBeNull());
  // The login form would open with a short delay.
  await wait(500);
  await settled();
  expect(screen.queryByText('注册')).toBeNull();
});

test('reloads a request that a colleague has approved in the meantime', async () => {
  const { open, press, backend } = await openTestApp(owner);
  const { ledger } = backend.state;
  const request = ledger.afterSales.find(({ orderId }) => orderId === refundRequested);
  if (!request) throw new Error('The test data has no refund request for this order');
  await open('SellerRefundDetail', { id: request.id });
  await press('同意');
  decideAfterSale(backend.state, findOrder(ledger, refundRequested), request, 'refundApplyAgree', 'seller');
  await press('确定');
  await press('取消');
  await screen.findByText('商家审核通过');
  expect(screen.queryByText('同意')).toBeNull();
});

test('an invoice that was sent by mail shows its carrier', async () => {
  const { open, press } = await openTestApp(owner);
  await open('SellerOrderDetail', { orderId: received });
  await press('查看发票');
  expect(await screen.findByText(/^远航快递/)).toBeOnTheScreen();
});
