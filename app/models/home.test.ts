import { screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';

const claim = { type: 'home/receiveCoupon', payload: { couponId: '7001' } } as const;

test("the second attempt to claim a coupon shows the server's reason", async () => {
  const { store, backend } = await openTestApp({ as: '13800000001' });
  await store.dispatch(claim);
  await screen.findByText('领取成功');
  await store.dispatch(claim);
  await screen.findByText('您已领取过该优惠券');
  expect(backend.requestsTo('POST /api/coupon/7001/receive').map(({ status }) => status)).toEqual([200, 400]);
});

test('a guest who claims a coupon sees the login form', async () => {
  const { store } = await openTestApp();
  await expect(store.dispatch(claim)).rejects.toMatchObject({ status: 401 });
  await screen.findByText('登录');
});

test("a claim with an unknown outcome isn't sent again without a warning", async () => {
  const { press, backend } = await openTestApp({ as: '13800000001' });
  backend.addFault('POST /api/coupon/*/receive lost');
  const coupon = '全场券 满2000减100';
  await press(coupon);
  await press('知道了');
  await press(coupon);
  await screen.findByText('上次领取结果未知');
  expect(backend.requestsTo('POST /api/coupon/7001/receive')).toHaveLength(1);
});
