import { screen, waitFor } from '@testing-library/react-native';
import { phoneTells } from 'app/testing/phoneTells';
import { openTestApp } from 'app/testing/testApp';
import { afterSalesOf, orderById } from 'backend/records/ledger/book';
import { ORDER_CASES } from 'backend/records/ledger/cases';
import { decide } from 'backend/records/ledger/requesting';

test('a request that the shop has decided on can no longer be cancelled by a user who returns to the app', async () => {
  const { open, mall, passTime } = await openTestApp({ as: '13800000001' });
  const { state } = mall;
  const order = orderById(state.book, ORDER_CASES.refundAsked);
  await open('RefundList', { orderId: order.id, orderLevel: 1 });
  expect(screen.getByText('取消申请')).toBeOnTheScreen();
  decide(state, order, afterSalesOf(state.book, order.id)[0], 'refundApplyReject', 'seller', '已发货');
  passTime(3_600_000);
  phoneTells.appState('active');
  await waitFor(() => expect(screen.queryByText('取消申请')).toBeNull());
});

test('a request that its detail shows as decided can no longer be cancelled in the list', async () => {
  const { open, press, back, mall } = await openTestApp({ as: '13800000001' });
  const { state } = mall;
  const order = orderById(state.book, ORDER_CASES.refundAsked);
  await open('RefundList', { orderId: order.id, orderLevel: 1 });
  decide(state, order, afterSalesOf(state.book, order.id)[0], 'refundApplyReject', 'seller', '已发货');
  await press('查看详情');
  await back();
  await waitFor(() => expect(screen.queryByText('取消申请')).toBeNull());
});
