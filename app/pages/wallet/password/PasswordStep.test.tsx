import { act, fireEvent, screen } from '@testing-library/react-native';
import { dialogStack } from 'app/components/dialog/dialogStack';
import { openTestApp } from 'app/testing/testApp';
import type { ReactTestInstance } from 'react-test-renderer';
import { PasswordStep } from './PasswordStep';

test.each([
  ['true', 'calls onSet', 1],
  ['""', 'shows an error', 0],
])('if the server responds with %s, %s', async (response, _, times) => {
  const onSet = jest.fn();
  const { backend, press } = await openTestApp({ show: <PasswordStep confirmText="确认" onSet={onSet} /> });
  backend.addFault(`GET /api/quorvel/newretail/wallet/accounts/create/pay ${response}`);
  for (const name of ['请输入密码', '请再次输入密码'])
    fireEvent.changeText(screen.getByPlaceholderText(name), '135790');
  await press('确认');
  expect(onSet).toHaveBeenCalledTimes(times);
  expect(screen.queryAllByText('当前网络异常，请稍后重试')).toHaveLength(1 - times);
});

test("a password change whose response was lost isn't sent again, because the old password would now count as wrong", async () => {
  const { open, press, backend } = await openTestApp({ as: '13800000002' });
  const call = 'GET /api/quorvel/newretail/wallet/accounts/update/pay';
  await open('AuthPasswordReset');
  const typed = { 请输入旧密码: '123456', 请输入新密码: '135790', 请再次输入新密码: '135790' };
  for (const [name, text] of Object.entries(typed))
    fireEvent.changeText(screen.getByPlaceholderText(name), text);
  backend.addFault(`${call} lost`);
  await press('确认');
  await press('知道了');
  await press('确认');
  await screen.findByText('上次修改支付密码结果未知');
  expect(backend.requestsTo(call)).toHaveLength(1);
});

test('a password that is set after the user has left is reported by a toast instead of a dialog', async () => {
  const { open, press, navigation, backend } = await openTestApp({ as: '13800000002' });
  await open('AuthPasswordRetrieve');
  fireEvent.changeText(screen.getByPlaceholderText('请输入图片验证码'), 'abcd');
  await press('发送验证码');
  fireEvent.changeText(screen.getByPlaceholderText('请输入短信验证码'), '123456');
  await press('下一步');
  for (const name of ['请输入密码', '请再次输入密码'])
    fireEvent.changeText(screen.getByPlaceholderText(name), '135790');
  const respond = backend.holdResponse('GET /api/quorvel/newretail/wallet/accounts/create/pay');
  fireEvent.press(screen.getAllByText('确认').at(-1) as ReactTestInstance);
  await act(() => navigation.navigate('Home'));
  respond();
  await screen.findByText('支付密码已成功找回！');
  expect(dialogStack.get()).toEqual([]);
});

test('the countdown until the next SMS code continues when the user goes back from the password step', async () => {
  const { open, press } = await openTestApp({ as: '13800000002' });
  await open('AuthPasswordRetrieve');
  fireEvent.changeText(screen.getByPlaceholderText('请输入图片验证码'), 'abcd');
  await press('发送验证码');
  fireEvent.changeText(screen.getByPlaceholderText('请输入短信验证码'), '123456');
  await press('下一步');
  await press('返回');
  expect(screen.getByText(/后重新发送/)).toBeVisible();
});
