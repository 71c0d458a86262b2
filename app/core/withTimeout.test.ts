import { withTimeout } from './withTimeout';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('aborts the work only once it stops reporting progress', async () => {
  const onAbort = jest.fn();
  const outcome = withTimeout(1000, (signal, reportProgress) => {
    signal.addEventListener('abort', onAbort);
    for (const delay of [800, 1600, 2400]) setTimeout(reportProgress, delay);
    return new Promise(() => {});
  }).catch(() => 'timed out');
  await jest.advanceTimersByTimeAsync(3300);
  expect(onAbort).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(200);
  expect(onAbort).toHaveBeenCalled();
  expect(await outcome).toBe('timed out');
});
