import { fireEvent, screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';

const CLAIM = 'POST /api/quorvel/coupon/sendment/receive-by-code';

test('removes whitespace around a pasted coupon code', async () => {
  const { open, press, backend } = await openTestApp({ as: '13800000001' });
  await open('CouponsCenter');
  fireEvent.changeText(screen.getByPlaceholderText('请输入券码'), ' KITCHEN300\n');
  await press('券码领券');
  await open('CouponExchange');
  fireEvent.changeText(screen.getByPlaceholderText('请输入券码'), 'SMALL50 ');
  await press('确定');
  expect(backend.requestsTo(CLAIM)).toMatchObject([
    { query: { code: 'KITCHEN300' }, status: 200 },
    { query: { code: 'SMALL50' }, status: 200 },
  ]);
});
