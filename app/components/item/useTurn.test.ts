import { act, renderHook } from '@testing-library/react-native';
import { Sight } from 'app/core/navigation/Sight';
import { createElement, type ReactNode } from 'react';
import { useTurn } from './useTurn';

const SECOND = 1000;
async function passes(seconds: number) {
  for (let second = 0; second < seconds; second += 1) {
    await act(() => jest.advanceTimersByTimeAsync(SECOND));
  }
}

beforeEach(() => jest.useFakeTimers());

test('a sale that begins is asked for until the mall answers, and no longer than it is looked at', async () => {
  const askAgain = jest.fn(async () => {
    if (askAgain.mock.calls.length < 3) throw new Error('down');
  });
  const show = { isCurrent: false, time: Date.now() + 1.5 * SECOND, firstEndAt: 0 };
  const { unmount } = renderHook(() => useTurn(show, 0, askAgain));
  await passes(1);
  expect(askAgain).toHaveBeenCalledTimes(0);
  await passes(1);
  expect(askAgain).toHaveBeenCalledTimes(1);
  await passes(60);
  expect(askAgain).toHaveBeenCalledTimes(3);

  askAgain.mockClear();
  renderHook(() => useTurn(show, 0, askAgain)).unmount();
  unmount();
  await passes(60);
  expect(askAgain).not.toHaveBeenCalled();
});

test('retries slow down during an outage and stop while the screen is covered', async () => {
  const askAgain = jest.fn().mockRejectedValue(new Error('down'));
  const show = { isCurrent: true, time: 0, firstEndAt: Date.now() + SECOND };
  let isCovered = false;
  const wrapper = ({ children }: { children: ReactNode }) => createElement(Sight, { isCovered, children });
  const { rerender } = renderHook(() => useTurn(show, 0, askAgain), { wrapper });
  await passes(600);
  expect(askAgain.mock.calls.length).toBeLessThan(15);

  isCovered = true;
  rerender({});
  askAgain.mockClear();
  await passes(600);
  expect(askAgain).not.toHaveBeenCalled();

  isCovered = false;
  await act(async () => rerender({}));
  expect(askAgain).toHaveBeenCalledTimes(1);
});
