import { fireEvent, screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';
import { PasswordStep } from './PasswordStep';

test.each([
  ['true', 1],
  ['""', 0],
])('after the answer %s the password has been set %s times', async (answer, times) => {
  const onSet = jest.fn();
  const { mall, press } = await openTestApp({ show: <PasswordStep confirmText="确认" onSet={onSet} /> });
  mall.addFault(`GET /api/quorvel/newretail/wallet/accounts/create/pay ${answer}`);
  for (const name of ['请输入密码', '请再次输入密码'])
    fireEvent.changeText(screen.getByPlaceholderText(name), '135790');
  await press('确认');
  expect(onSet).toHaveBeenCalledTimes(times);
  expect(screen.queryAllByText('当前网络异常，请稍后重试')).toHaveLength(1 - times);
});
