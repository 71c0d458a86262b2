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

// Where a time runs out meanwhile, as that of a sale or a payment, the mall is asked twice.
test.each([
  ['OrderList', {}, 'buyer/order/paging', 1, SHOPPER],
  ['OrderDetail', { orderId: 800105 }, 'order/800105/detail', 1, SHOPPER],
  ['Item', { itemId: giftPromotion }, `item/${giftPromotion}/for-view`, 1, SHOPPER],
  ['Item', { itemId: flashSale }, `item/${flashSale}/full-promotion`, 2, SHOPPER],
  ['SecKilling', { times: SALE_HOURS }, 'seckill-promotion/shows', 2, SHOPPER],
  ['SellerOrderDetail', { orderId: SALE_CASES.unpaid }, 'seller/order/800201/detail', 2, '13800000005'],
  ['DataCenter', {}, 'report/app/main/all', 1, '13800000007'],
] as const)('%s %j stays as it is when its renewal fails', async (route, params, path, times, as) => {
  const { open, passTime, settled, store, mall } = await openTestApp({ as });
  await open(route, params as never);
  const call = `GET /api/quorvel/${path}`;
  mall.addFault(`${call} 500`);
  const said = jest.spyOn(Toast, 'info').mockClear();
  passTime(12 * HOUR);
  phoneTells.appState('active');
  const failures = () => mall.asked(call).filter(({ status }) => status === 500);
  await waitFor(() => expect(failures().length).toBeGreaterThanOrEqual(times));
  // A message would come a moment later.
  await act(() => wait(600));
  await settled();
  expect(store.getState().router.routes.at(-1)?.routeName).toBe(route);
  expect(said).not.toHaveBeenCalled();
  expect(screen.queryByText('重新加载')).toBeNull();
});

test.each([
  ['as soon as there is a network', () => phoneTells.network(true)],
  ['at the next return to the app', () => phoneTells.appState('active')],
])('a list of yesterday that nothing could renew when it came into sight is renewed %s', async (_, tell) => {
  const { open, back, passTime, mall } = await openTestApp({ as: SHOPPER });
  const paging = 'GET /api/quorvel/buyer/order/paging';
  const newest = () => mall.asked(paging).at(-1)?.status;
  await open('OrderList');
  await open('AboutUs');
  passTime(HOUR);
  mall.addFault(`${paging} 500`);
  await back();
  await waitFor(() => expect(newest()).toBe(500));
  mall.state.faults.length = 0;
  phoneTells.network(false);
  tell();
  await waitFor(() => expect(newest()).toBe(200));
});
