import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';

async function openFilledForm(password: string) {
  const app = await openTestApp();
  await app.open('Login');
  await app.open('LoginInner');
  await app.press('密码登录');
  fireEvent.changeText(screen.getByLabelText('账号'), '13800000001');
  fireEvent.changeText(screen.getByLabelText('密码'), password);
  fireEvent.press(screen.getByText(/您已阅读了解并同意/));
  return app;
}

test('a user who leaves during the login is logged in and stays on the current screen', async () => {
  const app = await openFilledForm('Aa123456');
  app.backend.addFault('POST /api/user/login/v2 400ms');
  fireEvent.press(screen.getByText('登录'));
  app.navigation.goBack();
  await app.open('Category');
  await act(() => app.settled());
  const { user, router } = app.store.getState();
  expect([user.isLogin, router.currentTab]).toEqual([true, 'Category']);
});

test('the login screen below the form closes when a late response logs the user in', async () => {
  const app = await openFilledForm('Aa123456');
  app.backend.addFault('POST /api/user/login/v2 400ms');
  fireEvent.press(screen.getByText('登录'));
  app.navigation.goBack();
  await waitFor(() => expect(app.store.getState().router.currentRoute).toBe('HomeNavigator'));
  expect(app.store.getState().user.isLogin).toBe(true);
});

test("the captcha that is required after a wrong password isn't shown for the login by SMS", async () => {
  const app = await openFilledForm('wrong');
  await app.press('登录');
  expect(screen.getByLabelText('图形验证码')).toBeOnTheScreen();
  await app.press('快捷登录');
  expect(screen.queryByLabelText('图形验证码')).toBeNull();
});
