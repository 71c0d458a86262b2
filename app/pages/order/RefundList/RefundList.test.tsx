import { FlashList } from '@shopify/flash-list';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { simulateDevice } from 'app/testing/simulateDevice';
import { openTestApp } from 'app/testing/testApp';
import { decideAfterSale } from 'backend/domain/afterSales/afterSaleActions';
import { findOrder, getAfterSales } from 'backend/domain/ledger';
import { TEST_ORDERS } from 'backend/domain/seedOrders/testOrders';

test("a user who returns to the app can't cancel a refund request that the shop has decided in the meantime", async () => {
  const { open, backend, advanceTime } = await openTestApp({ as: '13800000001' });
  const { state } = backend;
  const order = findOrder(state.ledger, TEST_ORDERS.refundRequested);
  await open('RefundList', { orderId: order.id, orderLevel: 1 });
  expect(screen.getByText('取消申请')).toBeOnTheScreen();
  decideAfterSale(
    state,
    order,
    getAfterSales(state.ledger, order.id)[0],
    'refundApplyReject',
    'seller',
    '已发货',
  );
  advanceTime(3_600_000);
  simulateDevice.setAppState('active');
  await waitFor(() => expect(screen.queryByText('取消申请')).toBeNull());
});

test("a refund request can't be cancelled in the list any more after its own screen has shown the shop's decision", async () => {
  const { open, press, back, backend } = await openTestApp({ as: '13800000001' });
  const { state } = backend;
  const order = findOrder(state.ledger, TEST_ORDERS.refundRequested);
  await open('RefundList', { orderId: order.id, orderLevel: 1 });
  decideAfterSale(
    state,
    order,
    getAfterSales(state.ledger, order.id)[0],
    'refundApplyReject',
    'seller',
    '已发货',
  );
  await press('查看详情');
  await back();
  await waitFor(() => expect(screen.queryByText('取消申请')).toBeNull());
});

test('all loaded rows stay in the list when the user returns after an hour', async () => {
  const { open, backend, advanceTime } = await openTestApp({ as: '13800000001' });
  await open('RefundList');
  const list = screen.UNSAFE_getByType(FlashList);
  const [row] = screen.getAllByText('查看详情');
  fireEvent.scroll(row, {
    nativeEvent: {
      contentOffset: { x: 0, y: 2400 },
      contentSize: { width: 360, height: 3000 },
      layoutMeasurement: { width: 360, height: 600 },
    },
  });
  await waitFor(() => expect(list.props.data.length).toBeGreaterThan(10));
  const { length } = list.props.data;
  const call = 'GET /api/buyer/refund/paging';
  const requestCount = backend.requestsTo(call).length;
  backend.addFault(`${call} 200ms`);
  advanceTime(3_600_000);
  simulateDevice.setAppState('active');
  await waitFor(() => expect(backend.requestsTo(call)).toHaveLength(requestCount + 2));
  expect(list.props.data.length).toBe(length);
});
