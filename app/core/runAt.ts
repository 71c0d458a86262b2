import { onActive } from './device/onActive';

/** The longest that a timer can wait. */
const LONGEST_MS = 2 ** 31 - 1;

/**
 * Runs something once the device's clock says so. A timer alone stands still while the phone sleeps; whoever comes back
 * to the app finds it done. Answers a function that calls it off.
 */
export function runAt(time: number, run: () => void): () => void {
  const wait = () => setTimeout(look, Math.min(Math.max(time - Date.now(), 0), LONGEST_MS));
  const look = () => {
    clearTimeout(timer);
    if (time > Date.now()) {
      timer = wait();
      return;
    }
    stopListening();
    run();
  };
  const stopListening = onActive(look);
  let timer = wait();
  return () => {
    clearTimeout(timer);
    stopListening();
  };
}
