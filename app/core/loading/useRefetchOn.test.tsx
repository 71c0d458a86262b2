import { act, screen, waitFor } from '@testing-library/react-native';
import { Toast } from 'app/components/overlay/Toast';
import { wait } from 'app/core/wait';
import { simulateDevice } from 'app/testing/simulateDevice';
import { openTestApp } from 'app/testing/testApp';
import { TEST_ITEMS } from 'backend/domain/catalog/testItems';
import { SALE_START_HOURS } from 'backend/domain/promotions/campaignPlans';
import { TEST_SELLER_ORDERS } from 'backend/domain/seedOrders/testSellerOrders';

const HOUR = 3_600_000;
const SHOPPER = '13800000001';
const { flashSale, giftPromotion } = TEST_ITEMS;

// `times` is 2 if the data includes a deadline, such as the end of a sale. When it passes, a second request follows.
test.each([
  ['OrderList', {}, 'buyer/order/paging', 1, SHOPPER],
  ['OrderDetail', { orderId: 800105 }, 'order/800105/detail', 1, SHOPPER],
  ['Item', { itemId: giftPromotion }, `item/${giftPromotion}/for-view`, 1, SHOPPER],
  ['Item', { itemId: flashSale }, `item/${flashSale}/full-promotion`, 2, SHOPPER],
  ['ExpressInstall', { shopOrderId: 800106 }, 'order/express', 1, SHOPPER],
  ['Logistics', { shipmentSerialNo: 'KJ2026001001105', shipmentCorpCode: 'KJSY' }, 'express', 1, SHOPPER],
  ['OrderInvoice', { orderId: 800155 }, 'order/800155/detail', 1, SHOPPER],
  ['SecKilling', { times: SALE_START_HOURS }, 'seckill-promotion/shows', 2, SHOPPER],
  [
    'SellerOrderDetail',
    { orderId: TEST_SELLER_ORDERS.unpaid },
    'seller/order/800201/detail',
    2,
    '13800000005',
  ],
  ['DataCenter', {}, 'report/app/main/all', 1, '13800000007'],
] as const)(
  '%s with the params %j stays unchanged if its refresh fails',
  async (route, params, path, times, as) => {
    const { open, advanceTime, settled, store, backend } = await openTestApp({ as });
    await open(route, params as never);
    const call = `GET /api/quorvel/${path}`;
    backend.addFault(`${call} 500`);
    const showToast = jest.spyOn(Toast, 'info').mockClear();
    advanceTime(12 * HOUR);
    simulateDevice.setAppState('active');
    const failures = () => backend.requestsTo(call).filter(({ status }) => status === 500);
    await waitFor(() => expect(failures().length).toBeGreaterThanOrEqual(times));
    // Error toasts appear with a delay.
    await act(() => wait(600));
    await settled();
    expect(store.getState().router.routes.at(-1)?.routeName).toBe(route);
    expect(showToast).not.toHaveBeenCalled();
    expect(screen.queryByText('重新加载')).toBeNull();
  },
);

test.each([
  ['when the network is back', () => simulateDevice.setOnline(true)],
  ['when the user returns to the app', () => simulateDevice.setAppState('active')],
])('retries the failed refresh of a stale list %s', async (_, comeBack) => {
  const { open, back, advanceTime, backend } = await openTestApp({ as: SHOPPER });
  const paging = 'GET /api/quorvel/buyer/order/paging';
  const lastStatus = () => backend.requestsTo(paging).at(-1)?.status;
  await open('OrderList');
  await open('AboutUs');
  advanceTime(HOUR);
  backend.addFault(`${paging} 500`);
  await back();
  await waitFor(() => expect(lastStatus()).toBe(500));
  backend.state.faults.length = 0;
  simulateDevice.setOnline(false);
  comeBack();
  await waitFor(() => expect(lastStatus()).toBe(200));
});
