import { CancelledError } from './action';

type FailureHandler = (failure: unknown) => void;

let handleFailure: FailureHandler = console.error;
const reported = new WeakSet<object>();

/** Sets the global error handler, the only place that shows errors to the user. */
export const setFailureHandler = (handler: FailureHandler) => {
  handleFailure = handler;
};

/** Prevents an error from being reported. Use it where the screen shows its own message, or the user needn't know. */
export function markAsReported(failure: unknown) {
  if (typeof failure === 'object' && failure !== null) reported.add(failure);
}

/**
 * Reports an error to the global error handler, but only once, even if it passes through several effects and promises.
 * Add `.catch(reportFailure)` to promises that no one awaits, for example in a listener.
 */
export function reportFailure(failure: unknown) {
  if (failure instanceof CancelledError) return;
  if (typeof failure === 'object' && failure !== null) {
    if (reported.has(failure)) return;
    reported.add(failure);
  }
  handleFailure(failure);
}
