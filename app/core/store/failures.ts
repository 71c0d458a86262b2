import { CancelledError } from './action';

type Tell = (failure: unknown) => void;

let tell: Tell = console.error;
const told = new WeakSet<object>();

/** The one place that says what failed; the app's error handler. */
export const setFailureHandler = (handler: Tell) => {
  tell = handler;
};

/** For a failure that nobody needs to hear of, or that has been told in other words. */
export function keepQuiet(failure: unknown) {
  if (typeof failure === 'object' && failure !== null) told.add(failure);
}

/**
 * Tells of a failure, once: it passes through every effect, promise and button that waits for what failed. Where nobody
 * waits, as in a listener, `request().catch(reportFailure)` keeps it from being lost.
 */
export function reportFailure(failure: unknown) {
  if (failure instanceof CancelledError) return;
  if (typeof failure === 'object' && failure !== null) {
    if (told.has(failure)) return;
    told.add(failure);
  }
  tell(failure);
}
