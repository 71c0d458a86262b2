import { onActive } from './device/onActive';

/** The longest delay that `setTimeout` supports. */
const MAX_DELAY_MS = 2 ** 31 - 1;

/**
 * Runs a callback at the given time. Timers pause while the phone sleeps, so this also checks the time when the user
 * returns to the app. Returns a function that cancels it.
 */
export function runAt(time: number, run: () => void): () => void {
  const startTimer = () => setTimeout(runIfDue, Math.min(Math.max(time - Date.now(), 0), MAX_DELAY_MS));
  const runIfDue = () => {
    clearTimeout(timer);
    if (time > Date.now()) {
      timer = startTimer();
      return;
    }
    unsubscribe();
    run();
  };
  const unsubscribe = onActive(runIfDue);
  let timer = startTimer();
  return () => {
    clearTimeout(timer);
    unsubscribe();
  };
}
