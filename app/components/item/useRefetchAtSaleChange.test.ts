import { act, renderHook } from '@testing-library/react-native';
import { ScreenFocusProvider } from 'app/core/navigation/ScreenFocusProvider';
import { createElement, type ReactNode } from 'react';
import { useRefetchAtSaleChange } from './useRefetchAtSaleChange';

const SECOND = 1000;
async function passes(seconds: number) {
  for (let second = 0; second < seconds; second += 1) {
    await act(() => jest.advanceTimersByTimeAsync(SECOND));
  }
}

beforeEach(() => jest.useFakeTimers());

test('requests the next sale until the server returns it', async () => {
  const firstSale = { isCurrent: false, time: Date.now() + 1.5 * SECOND, firstEndAt: 0 };
  const next = { isCurrent: true, time: 0, firstEndAt: Date.now() + 3600 * SECOND };
  const refetch = jest.fn(async () => {
    if (refetch.mock.calls.length === 1) throw new Error('down');
    // The second response still has the old sale.
    if (refetch.mock.calls.length === 3) rerender({ sale: next });
  });
  const { rerender, unmount } = renderHook(
    ({ sale }: { sale: typeof firstSale }) => useRefetchAtSaleChange(sale, 0, refetch),
    {
      initialProps: { sale: firstSale },
    },
  );
  await passes(1);
  expect(refetch).toHaveBeenCalledTimes(0);
  await passes(1);
  expect(refetch).toHaveBeenCalledTimes(1);
  await passes(300);
  expect(refetch).toHaveBeenCalledTimes(3);

  unmount();
  await passes(4000);
  expect(refetch).toHaveBeenCalledTimes(3);
});

test('retries slow down during an outage and stop while the screen is covered', async () => {
  const refetch = jest.fn().mockRejectedValue(new Error('down'));
  const sale = { isCurrent: true, time: 0, firstEndAt: Date.now() + SECOND };
  let isCovered = false;
  const wrapper = ({ children }: { children: ReactNode }) =>
    createElement(ScreenFocusProvider, { isCovered, children });
  const { rerender } = renderHook(() => useRefetchAtSaleChange(sale, 0, refetch), { wrapper });
  await passes(600);
  expect(refetch.mock.calls.length).toBeLessThan(15);

  isCovered = true;
  rerender({});
  refetch.mockClear();
  await passes(600);
  expect(refetch).not.toHaveBeenCalled();

  isCovered = false;
  await act(async () => rerender({}));
  expect(refetch).toHaveBeenCalledTimes(1);
});
