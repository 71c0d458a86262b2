import { renderHook } from '@testing-library/react-native';
import { useTurn } from './useTurn';

const SECOND = 1000;

test('a sale that begins is asked for until the mall answers, and no longer than it is looked at', async () => {
  jest.useFakeTimers();
  const askAgain = jest.fn(async () => {
    if (askAgain.mock.calls.length < 3) throw new Error('down');
  });
  const show = { isCurrent: false, time: Date.now() + SECOND, firstEndAt: 0 };
  const { unmount } = renderHook(() => useTurn(show, 0, askAgain));
  const passes = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * SECOND);
  await passes(0.9);
  expect(askAgain).toHaveBeenCalledTimes(0);
  await passes(0.2);
  expect(askAgain).toHaveBeenCalledTimes(1);
  await passes(60);
  expect(askAgain).toHaveBeenCalledTimes(3);

  askAgain.mockClear();
  renderHook(() => useTurn(show, 0, askAgain)).unmount();
  unmount();
  await passes(60);
  expect(askAgain).not.toHaveBeenCalled();
});
