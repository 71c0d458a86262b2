import { onActive } from 'app/core/device/onActive';
import { onNetworkBack } from 'app/core/device/onNetworkBack';
import { RequestError } from 'app/core/http/httpClient';

const FIRST_PAUSE_MS = 5000;
const LONGEST_PAUSE_MS = 60_000;

/** No answer came, or one that says nothing about what was asked for. */
const saysNothing = (failure: unknown) => failure instanceof RequestError && (failure.status ?? 500) >= 500;

/**
 * Dispatches actions again whose answers were lost, of each type the newest: when somebody comes back to the app, when
 * there is a network again, and after pauses that grow.
 */
export function createRetryQueue<Action extends { type: string }>(dispatch: (action: Action) => unknown) {
  const lost = new Map<string, Action>();
  const answered = new Map<string, Action>();
  const repeated = new WeakSet<Action>();
  let pause = FIRST_PAUSE_MS;
  let stopWaiting: (() => void) | undefined;

  const askAgain = () => {
    stopWaiting?.();
    stopWaiting = undefined;
    const actions = [...lost.values()];
    lost.clear();
    for (const action of actions) {
      repeated.add(action);
      dispatch(action);
    }
  };
  const wait = () => {
    const timer = setTimeout(askAgain, pause);
    pause = Math.min(2 * pause, LONGEST_PAUSE_MS);
    const listening = [onActive(askAgain), onNetworkBack(askAgain)];
    stopWaiting = () => {
      clearTimeout(timer);
      for (const stop of listening) stop();
    };
  };

  /** To be called when an action's effect begins; what it answers hears of the end. */
  return (action: Action) => {
    const { type } = action;
    const newestAnswer = answered.get(type);
    return {
      succeeded() {
        pause = FIRST_PAUSE_MS;
        answered.set(type, action);
        lost.delete(type);
      },
      /** Answers whether that is news: it isn't when the same was lost before, or a newer action was answered. */
      failed(failure: unknown): boolean {
        if (!saysNothing(failure)) return true;
        if (answered.get(type) !== newestAnswer) return false;
        lost.set(type, action);
        if (!stopWaiting) wait();
        return !repeated.has(action);
      },
    };
  };
}
