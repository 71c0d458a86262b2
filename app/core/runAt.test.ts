import { simulateDevice } from 'app/testing/simulateDevice';
import { runAt } from './runAt';

const HOUR = 3_600_000;

test('runs an overdue callback when the user returns to the app after the phone has slept', () => {
  jest.useFakeTimers();
  const run = jest.fn();
  runAt(Date.now() + HOUR, run);
  simulateDevice.setAppState('active');
  expect(run).not.toHaveBeenCalled();
  // The clock moves on, but the timers don't.
  jest.setSystemTime(Date.now() + 2 * HOUR);
  simulateDevice.setAppState('active');
  expect(run).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(2 * HOUR);
  expect(run).toHaveBeenCalledTimes(1);
});
