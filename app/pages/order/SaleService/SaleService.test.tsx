import { fireEvent, screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';
import { TEST_ORDERS } from 'backend/domain/seedOrders/testOrders';

const APPLICATION = 'POST /api/quorvel/buyer/order/return/confirmed';

test('after a failed request, returns one of two pieces with the same input, and only once', async () => {
  const { open, press, settled, backend } = await openTestApp({ as: '13800000001' });
  const orderId = TEST_ORDERS.received * 10 + 2;
  await open('SaleService', { operate: 'returnApplyConfirmed', orderId });
  await press('退货退款');
  await press('减少');
  await press('提交');
  expect(screen.getByText('请选择原因')).toBeOnTheScreen();
  await press('请选择');
  await press('质量问题');
  fireEvent.changeText(screen.getByPlaceholderText(/请详细描述/), '煮不熟');

  backend.addFault(`${APPLICATION} 500`);
  await press('提交');
  backend.state.faults.length = 0;
  expect(screen.queryByText('申请退货成功')).toBeNull();
  const button = screen.getByText('提交');
  await press('提交');
  expect(screen.getByText('申请退货成功')).toBeOnTheScreen();
  fireEvent.press(button);
  await screen.findByText('我的订单');
  await settled();

  const sent = backend.requestsTo(APPLICATION);
  expect(sent).toHaveLength(2);
  expect(sent[1].body).toMatchObject({
    orderIds: `${orderId}`,
    orderType: '2',
    type: '3',
    quantity: '1',
    refundFee: '19900',
    reasonType: '4',
    buyerNote: '煮不熟',
  });
});

test('the form shows the kind of request that was selected last, even if another one loads later', async () => {
  const { open, settled, backend } = await openTestApp({ as: '13800000001' });
  await open('SaleService', { operate: 'returnApplyConfirmed', orderId: TEST_ORDERS.received * 10 + 2 });
  const respond = backend.holdResponse('GET /api/quorvel/refund/preview');
  fireEvent.press(screen.getByText('退货退款'));
  fireEvent.press(screen.getByText('仅退款'));
  respond();
  await settled();
  expect(screen.queryByLabelText('减少')).toBeNull();
});
