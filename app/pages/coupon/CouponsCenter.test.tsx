import { fireEvent, screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';

test("shows an error instead of 领取成功 if the server doesn't grant the coupon", async () => {
  const { open, backend } = await openTestApp({ as: '13800000001' });
  backend.addFault('POST /api/coupon/* false');
  await open('CouponsCenter');
  const claimedCount = screen.getAllByText('领取成功').length;
  fireEvent.press(screen.getAllByText('点击领取')[0]);
  await screen.findByText('当前网络异常，请稍后重试');
  expect(screen.getAllByText('领取成功')).toHaveLength(claimedCount);
});
