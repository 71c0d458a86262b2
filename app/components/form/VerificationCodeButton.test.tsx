import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { VerificationCodeButton } from './VerificationCodeButton';

beforeEach(() => jest.useFakeTimers());

async function press(response: unknown) {
  const onSend = jest.fn(async () => response);
  render(<VerificationCodeButton onSend={onSend} />);
  await act(async () => void fireEvent.press(screen.getByText('发送验证码')));
  return onSend;
}
async function advance(seconds: number) {
  for (let second = 0; second < seconds; second += 1) await act(() => jest.advanceTimersByTimeAsync(1000));
}

test('the user can request another code after a minute', async () => {
  const onSend = await press(true);
  expect(screen.getByText('60s后重新发送')).toBeTruthy();
  await advance(59);
  fireEvent.press(screen.getByText('1s后重新发送'));
  expect(onSend).toHaveBeenCalledTimes(1);
  await advance(1);
  expect(screen.getByText('发送验证码')).toBeTruthy();
});

test('the countdown includes the time that the user spends in another app', async () => {
  await press(true);
  jest.setSystemTime(Date.now() + 45_000);
  await advance(1);
  expect(screen.getByText('14s后重新发送')).toBeTruthy();
});

test('there is no countdown if no code was sent', async () => {
  await press(false);
  expect(screen.getByText('发送验证码')).toBeTruthy();
});
