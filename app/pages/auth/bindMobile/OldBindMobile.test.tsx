import { fireEvent, screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';
import { findPerson } from 'backend/domain/accounts/people';

test('the owner of a partner shop signs its agreement after binding a mobile number', async () => {
  const { open, press, backend, store } = await openTestApp();
  const owner = findPerson(backend.state.people, 1006);
  owner.mobile = '';
  owner.o2oMobile = '';
  await open('LoginInner');
  await press('密码登录');
  fireEvent.changeText(screen.getByLabelText('账号'), owner.username);
  fireEvent.changeText(screen.getByLabelText('密码'), 'Aa123456');
  fireEvent.press(screen.getByText(/您已阅读了解并同意/));
  await press('登录');
  fireEvent.changeText(screen.getByLabelText('手机号'), '13800000006');
  fireEvent.changeText(screen.getByLabelText('图形验证码'), 'abcd');
  await press('发送验证码');
  fireEvent.changeText(screen.getByLabelText('短信验证码'), '123456');
  await press('确定');
  expect(store.getState().router.currentRoute).toBe('SellerProtocol');
});
