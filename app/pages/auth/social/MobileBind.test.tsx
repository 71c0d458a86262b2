import { fireEvent, screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';

async function linkAccount(account: string, fault?: string) {
  const { open, press, backend, store } = await openTestApp();
  await open('MobileBind');
  fireEvent.changeText(screen.getByLabelText('账号'), account);
  fireEvent.changeText(screen.getByLabelText('密码'), 'Aa123456');
  if (fault) backend.addFault(fault);
  await press('确定');
  return store.getState().router.currentRoute;
}

test('linking an account without a mobile number opens the screen for binding one', async () => {
  await linkAccount('yaocen_1009');
  expect(screen.getByText(/会员账户需绑定手机/)).toBeOnTheScreen();
});

test('linking an account closes the form, even if its profile fails to load afterwards', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  expect(await linkAccount('13800000001', 'GET /api/user/my-profile 500')).toBe('HomeNavigator');
});
