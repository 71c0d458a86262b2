import { withTimeout } from './withTimeout';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('work that gets on may take long, and is stopped once it stands still', async () => {
  const isStopped = jest.fn();
  const outcome = withTimeout(1000, (signal, tellProgress) => {
    signal.addEventListener('abort', isStopped);
    for (const moment of [800, 1600, 2400]) setTimeout(tellProgress, moment);
    return new Promise(() => {});
  }).catch(() => 'given up');
  await jest.advanceTimersByTimeAsync(3300);
  expect(isStopped).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(200);
  expect(isStopped).toHaveBeenCalled();
  expect(await outcome).toBe('given up');
});
