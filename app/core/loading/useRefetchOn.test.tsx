import { act, screen, waitFor } from '@testing-library/react-native';
import { Toast } from 'app/components/kit/Toast';
import { wait } from 'app/core/wait';
import { phoneTells } from 'app/testing/phoneTells';
import { openTestApp } from 'app/testing/testApp';
import { SALE_HOURS } from 'backend/records/campaignPlans';
import { CASES } from 'backend/records/cases';
import { SALE_CASES } from 'backend/records/ledger/saleCases';

const HOUR = 3_600_000;
const SHOPPER = '13800000001';
const { flashSale, giftPromotion } = CASES;

// `times` is 2 if a deadline passes meanwhile, such as the end of a sale, because that triggers a second request.
test.each([
  ['OrderList', {}, 'buyer/order/paging', 1, SHOPPER],
  ['OrderDetail', { orderId: 800105 }, 'order/800105/detail', 1, SHOPPER],
  ['Item', { itemId: giftPromotion }, `item/${giftPromotion}/for-view`, 1, SHOPPER],
  ['Item', { itemId: flashSale }, `item/${flashSale}/full-promotion`, 2, SHOPPER],
  ['ExpressInstall', { shopOrderId: 800106 }, 'order/express', 1, SHOPPER],
  ['Logistics', { shipmentSerialNo: 'KJ2026001001105', shipmentCorpCode: 'KJSY' }, 'express', 1, SHOPPER],
  ['OrderInvoice', { orderId: 800155 }, 'order/800155/detail', 1, SHOPPER],
  ['SecKilling', { times: SALE_HOURS }, 'seckill-promotion/shows', 2, SHOPPER],
  ['SellerOrderDetail', { orderId: SALE_CASES.unpaid }, 'seller/order/800201/detail', 2, '13800000005'],
  ['DataCenter', {}, 'report/app/main/all', 1, '13800000007'],
] as const)('%s %j stays unchanged if its refresh fails', async (route, params, path, times, as) => {
  const { open, passTime, settled, store, mall } = await openTestApp({ as });
  await open(route, params as never);
  const call = `GET /api/quorvel/${path}`;
  mall.addFault(`${call} 500`);
  const showToast = jest.spyOn(Toast, 'info').mockClear();
  passTime(12 * HOUR);
  phoneTells.appState('active');
  const failures = () => mall.asked(call).filter(({ status }) => status === 500);
  await waitFor(() => expect(failures().length).toBeGreaterThanOrEqual(times));
  // Error toasts appear with a delay.
  await act(() => wait(600));
  await settled();
  expect(store.getState().router.routes.at(-1)?.routeName).toBe(route);
  expect(showToast).not.toHaveBeenCalled();
  expect(screen.queryByText('重新加载')).toBeNull();
});

test.each([
  ['when the network is back', () => phoneTells.network(true)],
  ['when the user returns to the app', () => phoneTells.appState('active')],
])('retries the failed refresh of a stale list %s', async (_, comeBack) => {
  const { open, back, passTime, mall } = await openTestApp({ as: SHOPPER });
  const paging = 'GET /api/quorvel/buyer/order/paging';
  const lastStatus = () => mall.asked(paging).at(-1)?.status;
  await open('OrderList');
  await open('AboutUs');
  passTime(HOUR);
  mall.addFault(`${paging} 500`);
  await back();
  await waitFor(() => expect(lastStatus()).toBe(500));
  mall.state.faults.length = 0;
  phoneTells.network(false);
  comeBack();
  await waitFor(() => expect(lastStatus()).toBe(200));
});
