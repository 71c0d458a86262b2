import { fireEvent, screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';

test('a double tap on 确认转赠 gives the coupon away once, and the coupon list is updated', async () => {
  const { open, press, backend, settled } = await openTestApp({ as: '13800000001' });
  await open('Coupons');
  await press('转赠亲友');
  fireEvent.changeText(screen.getByPlaceholderText('请输入要转赠好友的手机号'), '13800000003');
  fireEvent.changeText(screen.getByPlaceholderText('请输入图片验证码'), 'wxyz');
  await press('确认转赠');
  expect(await screen.findByText('图形验证码错误')).toBeOnTheScreen();

  fireEvent.changeText(screen.getByPlaceholderText('请输入图片验证码'), 'abcd');
  await press('确认转赠');
  await press('确认转赠');
  const requests = backend
    .requestsTo('POST /api/quorvel/coupon/give-away/v2')
    .filter(({ status }) => status === 200);
  expect(requests).toHaveLength(1);
  expect(backend.requestsTo('GET /api/quorvel/buyer/promotion/paging')).toHaveLength(2);
  await settled();
  expect(await screen.findByText('未使用 (2)')).toBeOnTheScreen();
});

test("doesn't give a coupon away twice if the first response was lost", async () => {
  const { open, press, backend } = await openTestApp({ as: '13800000001' });
  backend.addFault('POST /api/quorvel/coupon/give-away/v2 504');
  await open('Coupons');
  await press('转赠亲友');
  fireEvent.changeText(screen.getByPlaceholderText('请输入要转赠好友的手机号'), '13800000003');
  fireEvent.changeText(screen.getByPlaceholderText('请输入图片验证码'), 'abcd');
  await press('确认转赠');
  await press('知道了');
  await press('确认转赠');
  expect(backend.requestsTo('POST /api/quorvel/coupon/give-away/v2')).toHaveLength(1);
  await press('去查看');
  expect(screen.getByText('我的优惠券')).toBeOnTheScreen();
});
