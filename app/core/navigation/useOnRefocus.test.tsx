import { act, render, waitFor } from '@testing-library/react-native';
import { setCurrentUser } from 'app/core/http/loginStatus';
import type { Id } from 'app/core/id';
import { wait } from 'app/core/wait';
import { simulateDevice } from 'app/testing/simulateDevice';
import { ScreenFocusProvider } from './ScreenFocusProvider';
import { useOnRefocus } from './useOnRefocus';

const onRender = jest.fn();
const onRefocus = jest.fn();

function Screen() {
  onRender();
  useOnRefocus(onRefocus);
  return null;
}

test('notifies a screen that regains the focus, without re-rendering it', () => {
  const screen = <Screen />;
  const { rerender } = render(<ScreenFocusProvider isCovered={false}>{screen}</ScreenFocusProvider>);
  rerender(<ScreenFocusProvider isCovered>{screen}</ScreenFocusProvider>);
  expect(onRefocus).not.toHaveBeenCalled();
  rerender(<ScreenFocusProvider isCovered={false}>{screen}</ScreenFocusProvider>);
  expect(onRefocus).toHaveBeenCalledTimes(1);
  expect(onRender).toHaveBeenCalledTimes(1);
});

const respondWith = (status: object) => async () => new Response(JSON.stringify(status));
const member = { isLogin: true, result: { id: 7 } };

async function comeBackAfterAnHour(id: Id = 7, isConfirmed = false) {
  setCurrentUser(id);
  render(
    <ScreenFocusProvider isCovered={false}>
      <Screen />
    </ScreenFocusProvider>,
  );
  onRefocus.mockClear();
  const now = Date.now();
  jest.spyOn(Date, 'now').mockImplementation(() => now + 3_600_000);
  if (isConfirmed) setCurrentUser(id);
  simulateDevice.setAppState('active');
  await act(() => wait(50));
}

test.each([
  ['is refreshed for a logged-in user', member, 1],
  ['stays unchanged if the session has expired', { isLogin: false }, 0],
])('after an hour away, a screen %s', async (_, status, calls) => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(respondWith(status));
  await comeBackAfterAnHour();
  expect(onRefocus).toHaveBeenCalledTimes(calls);
});

test.each<[string, Id, boolean]>([
  ['of a logged-in user', 7, false],
  ['of a user whose login has just been confirmed', 7, true],
  ['of a guest', '', false],
])('after an hour away, the screen %s is refreshed once the network is back', async (_, id, isConfirmed) => {
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('offline'));
  await comeBackAfterAnHour(id, isConfirmed);
  expect(onRefocus).not.toHaveBeenCalled();
  jest.mocked(fetch).mockImplementation(respondWith(id ? member : { isLogin: false }));
  simulateDevice.setOnline(false);
  simulateDevice.setOnline(true);
  await waitFor(() => expect(onRefocus).toHaveBeenCalledTimes(1));
});

test("a login check that fails after the network is back doesn't prevent the refresh", async () => {
  let failFirstCheck = () => {};
  const firstCheck = new Promise<Response>((_, reject) => {
    failFirstCheck = () => reject(new TypeError('timeout'));
  });
  jest.spyOn(globalThis, 'fetch').mockImplementation(respondWith(member)).mockReturnValueOnce(firstCheck);
  await comeBackAfterAnHour();
  simulateDevice.setOnline(false);
  simulateDevice.setOnline(true);
  failFirstCheck();
  await waitFor(() => expect(onRefocus).toHaveBeenCalledTimes(1));
});
