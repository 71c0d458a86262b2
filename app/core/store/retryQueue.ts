import { onActive } from 'app/core/device/onActive';
import { onReconnect } from 'app/core/device/onReconnect';
import { RequestError } from 'app/core/http/httpClient';

const FIRST_DELAY_MS = 5000;
const MAX_DELAY_MS = 60_000;

/** Whether the network or the server failed, so that the same request may succeed later. */
const isWorthRetrying = (failure: unknown) =>
  failure instanceof RequestError && (failure.status ?? 500) >= 500;

/**
 * Retries actions that failed because of the network or the server: after increasing delays, when the user returns to
 * the app, and when the network is back. If several actions with the same key failed, only the last one is retried.
 */
export function createRetryQueue<Action extends { type: string }>(dispatch: (action: Action) => unknown) {
  const pending = new Map<string, Action>();
  const lastSuccess = new Map<string, Action>();
  const retried = new WeakSet<Action>();
  let delay = FIRST_DELAY_MS;
  let cancelWait: (() => void) | undefined;

  const retry = () => {
    cancelWait?.();
    cancelWait = undefined;
    const actions = [...pending.values()];
    pending.clear();
    for (const action of actions) {
      retried.add(action);
      dispatch(action);
    }
  };
  const wait = () => {
    const timer = setTimeout(retry, delay);
    delay = Math.min(2 * delay, MAX_DELAY_MS);
    const unsubscribers = [onActive(retry), onReconnect(retry)];
    cancelWait = () => {
      clearTimeout(timer);
      for (const unsubscribe of unsubscribers) unsubscribe();
    };
  };

  /**
   * Call this when an action's effect starts, and report the outcome to the returned object. `key` identifies the data
   * that is loaded. `isLatest` drops a pending retry of the same data, because it would cancel the newer call.
   */
  return (action: Action, key: string, isLatest: boolean) => {
    if (isLatest) pending.delete(key);
    const successAtStart = lastSuccess.get(key);
    return {
      succeeded() {
        delay = FIRST_DELAY_MS;
        lastSuccess.set(key, action);
        pending.delete(key);
      },
      /**
       * Returns whether to report the error. Network and server errors aren't reported for a retry, or if another
       * action with the same key has succeeded in the meantime.
       */
      failed(failure: unknown): boolean {
        if (!isWorthRetrying(failure)) return true;
        if (lastSuccess.get(key) !== successAtStart) return false;
        pending.set(key, action);
        if (!cancelWait) wait();
        return !retried.has(action);
      },
    };
  };
}
