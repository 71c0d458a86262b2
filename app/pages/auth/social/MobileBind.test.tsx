import { fireEvent, screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';

test('linking an account that has no mobile number leads to the binding screen', async () => {
  const { open, press } = await openTestApp();
  await open('MobileBind');
  fireEvent.changeText(screen.getByLabelText('账号'), 'yaocen_1009');
  fireEvent.changeText(screen.getByLabelText('密码'), 'Aa123456');
  await press('确定');
  expect(screen.getByText(/会员账户需绑定手机/)).toBeOnTheScreen();
});
