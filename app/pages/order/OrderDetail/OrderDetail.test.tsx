import { screen, waitFor } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';
import { changeLinePrice } from 'backend/domain/orders/orderChanges';
import { TEST_ORDERS } from 'backend/domain/seedOrders/testOrders';
import { TEST_SELLER_ORDERS } from 'backend/domain/seedOrders/testSellerOrders';

test.each([
  ['still returns the previous status', JSON.stringify],
  ["doesn't respond", () => '504'],
])('shows an order as closed when its time to pay is over, even while the server %s', async (_, getFault) => {
  const { open, store, backend, advanceTime } = await openTestApp({ as: '13800000001' });
  const orderId = TEST_ORDERS.unpaid;
  const call = `GET /api/quorvel/order/${orderId}/detail`;
  await open('OrderDetail', { orderId });
  screen.getByText('立即付款');
  const { orderDetail } = store.getState().order;
  backend.addFault(`${call} ${getFault(orderDetail)}`);
  advanceTime(Number(orderDetail?.autoCancelTime) - Date.now());
  await screen.findByText('超时关闭');
  await waitFor(() => expect(backend.requestsTo(call)).toHaveLength(2));
  screen.getByText('超时关闭');
  expect(screen.queryByText('立即付款')).toBeNull();

  backend.state.faults.length = 0;
  await waitFor(() => expect(store.getState().order.orderDetail?.shopOrder.status).toBe(-13));
  screen.getByText('超时关闭');
  expect(screen.queryByText('服务繁忙，请稍后重试')).toBeNull();
});

test("the countdown to the payment deadline uses the server's clock if the device's clock is slow", async () => {
  const { open, backend } = await openTestApp({ as: '13800000001' });
  backend.state.passTime(10 * 60_000);
  await open('OrderDetail', { orderId: TEST_ORDERS.unpaid });
  await screen.findByText(/^请在00时12分/);
});

test('the cashier shows the current price if the shop has changed it since the order was loaded', async () => {
  const { open, press, backend } = await openTestApp({ as: '13800000017' });
  await open('OrderDetail', { orderId: TEST_SELLER_ORDERS.unpaid });
  const order = backend.state.ledger.orders.find(({ id }) => id === TEST_SELLER_ORDERS.unpaid);
  if (!order) throw new Error('The seller has no unpaid test order');
  changeLinePrice(backend.state, order, order.lines[0], 32_000);
  await press('立即付款');
  await screen.findByText('应付金额');
  screen.getByText('¥9319.00');
});
