import type { Middleware } from 'redux';
import type { SagaMiddleware, Task } from 'redux-saga';
import { setContext } from 'redux-saga/effects';
import { CancelledError, type Dispatch } from './action';
import { createOrigin, type EffectOrigin, isStale, ORIGIN } from './effectOrigin';
import { registerRun } from './effectRuns';
import { reportFailure, setFailureHandler } from './failures';
import { loadingChanged } from './loading';
import type { Model, SagaGenerator } from './model';
import { createRetryQueue } from './retryQueue';

type AnyAction = { type: string; [ORIGIN]?: EffectOrigin };
type AnyEffect = (action: AnyAction) => SagaGenerator<unknown>;

interface Call {
  task?: Task;
  /** Set if the effect is in `leading` or `leadingByKey`. Two calls with the same key never run at the same time. */
  key?: string;
  cancel: () => void;
}

interface Entry {
  run: AnyEffect;
  isLatest: boolean;
  /**
   * Returns the key of a call, for example the order ID. While that call runs, further calls with the same key are
   * ignored.
   */
  keyOf?: (action: AnyAction) => unknown;
  /** Set if the effect is retried until it has loaded. A newer load with the same key replaces the failed one. */
  retryKeyOf?: (action: AnyAction) => unknown;
  running: Set<Call>;
}

export type OnError = (failure: unknown, dispatch: Dispatch) => void;

const ignore = () => {};
const done = Promise.resolve();

/** Runs the effect of each action after its reducer. `dispatch` returns a promise for the effect's result. */
export function createEffectRunner(
  models: readonly Model[],
  sagas: SagaMiddleware,
  onError: OnError,
): Middleware {
  const entries = new Map<string, Entry>();
  for (const model of models) {
    const { namespace, effects, latest, leading, leadingByKey, retryUntilLoaded, retryUntilLoadedByKey } =
      model;
    for (const [name, run] of Object.entries(effects)) {
      entries.set(`${namespace}/${name}`, {
        run: run as AnyEffect,
        isLatest: latest.includes(name),
        keyOf: leading.includes(name) ? () => name : (leadingByKey[name] as Entry['keyOf']),
        retryKeyOf: retryUntilLoaded.includes(name)
          ? () => name
          : (retryUntilLoadedByKey[name] as Entry['retryKeyOf']),
        running: new Set(),
      });
    }
  }
  return (api) => {
    const dispatch = api.dispatch as unknown as Dispatch;
    setFailureHandler((failure) => onError(failure, dispatch));
    const trackAttempt = createRetryQueue(api.dispatch as (action: AnyAction) => unknown);

    const start = (entry: Entry, action: AnyAction, key?: string) => {
      const origin = action[ORIGIN] ?? createOrigin();
      const result = new Promise<unknown>((resolve, reject) => {
        const retryKey = entry.retryKeyOf && `${action.type} ${entry.retryKeyOf(action)}`;
        let attempt = retryKey ? trackAttempt(action, retryKey, entry.isLatest) : undefined;
        const call: Call = {
          key,
          cancel() {
            // Don't count this as an attempt, because a cancelled call says nothing about the server.
            attempt = undefined;
            reject(new CancelledError());
          },
        };
        const settle = () => {
          entry.running.delete(call);
          if (entry.running.size === 0) api.dispatch(loadingChanged(action.type, false));
        };
        if (entry.running.size === 0) api.dispatch(loadingChanged(action.type, true));
        entry.running.add(call);
        call.task = sagas.run(function* () {
          try {
            yield setContext({ origin });
            const result = yield* entry.run(action);
            // Don't return the previous user's data to a component. Effects may go on, because reducers ignore what
            // they dispatch.
            const isCalledByEffect = action[ORIGIN] !== undefined;
            if (!isCalledByEffect && isStale(origin)) throw new CancelledError();
            attempt?.succeeded();
            resolve(result);
          } catch (thrown) {
            // Don't show the new user an error from the previous account.
            const failure = isStale(origin) ? new CancelledError() : thrown;
            const shouldReport = attempt?.failed(failure) ?? true;
            if (shouldReport && !origin.isBackgroundRefresh) reportFailure(failure);
            reject(failure);
          } finally {
            settle();
          }
        });
      });
      registerRun({ action, origin, result });
      return result;
    };

    return (next) => (received) => {
      const action = received as AnyAction;
      const entry = entries.get(action.type);
      if (!entry) {
        next(action);
        return done;
      }
      const key = entry.keyOf && String(entry.keyOf(action));
      if (key !== undefined && [...entry.running].some((call) => call.key === key))
        return markAsHandled(Promise.reject(new CancelledError()));
      // A late action of the previous account must not cancel calls of the current one.
      const replaced = entry.isLatest && !isStale(action[ORIGIN]) ? [...entry.running] : [];
      next(action);
      const promise = start(entry, action, key);
      // Cancel these only after the new call has started, otherwise `loading` would briefly be false.
      for (const call of replaced) {
        call.cancel();
        call.task?.cancel();
      }
      return markAsHandled(promise);
    };
  };
}

/**
 * Prevents warnings about unhandled rejections if the caller ignores the promise. The error has already been reported.
 */
function markAsHandled<T>(promise: Promise<T>): Promise<T> {
  promise.catch(ignore);
  return promise;
}
