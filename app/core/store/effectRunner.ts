import type { Middleware } from 'redux';
import type { SagaMiddleware, Task } from 'redux-saga';
import { setContext } from 'redux-saga/effects';
import { type EffectOrigin, isStale, newOrigin, ORIGIN } from './account';
import { CancelledError, type Dispatch } from './action';
import { reportFailure, setFailureHandler } from './failures';
import { loadingChanged } from './loading';
import type { Model, SagaGenerator } from './model';
import { createRetryQueue } from './retryQueue';

type AnyAction = { type: string; [ORIGIN]?: EffectOrigin };
type AnyEffect = (action: AnyAction) => SagaGenerator<unknown>;

interface Call {
  task?: Task;
  /** What it is about, where that counts. */
  thing?: string;
  drop: () => void;
  failure?: unknown;
}

interface Entry {
  run: AnyEffect;
  isLatest: boolean;
  /** While a call runs, further ones about the same thing are ignored. */
  thingOf?: (action: AnyAction) => unknown;
  comesInTheEnd: boolean;
  running: Set<Call>;
}

export type OnError = (failure: unknown, dispatch: Dispatch) => void;

const ignore = () => {};
const done = Promise.resolve();

/** Runs an action's effect beside its reducer and makes dispatch answer the effect's promise. */
export function createEffectRunner(
  models: readonly Model[],
  sagas: SagaMiddleware,
  onError: OnError,
): Middleware {
  const entries = new Map<string, Entry>();
  for (const { namespace, effects, latest, leading, leadingByKey, retryUntilLoaded } of models) {
    for (const [name, run] of Object.entries(effects)) {
      entries.set(`${namespace}/${name}`, {
        run: run as AnyEffect,
        isLatest: latest.includes(name),
        thingOf: leading.includes(name) ? () => name : (leadingByKey[name] as Entry['thingOf']),
        comesInTheEnd: retryUntilLoaded.includes(name),
        running: new Set(),
      });
    }
  }
  return (api) => {
    const dispatch = api.dispatch as unknown as Dispatch;
    setFailureHandler((failure) => onError(failure, dispatch));
    const watchAnswer = createRetryQueue(api.dispatch as (action: AnyAction) => unknown);

    const start = (entry: Entry, action: AnyAction, thing?: string) =>
      new Promise<unknown>((resolve, reject) => {
        let attempt = entry.comesInTheEnd ? watchAnswer(action) : undefined;
        const call: Call = {
          thing,
          drop() {
            // Its end says nothing of the answer: there was none.
            attempt = undefined;
            reject(new CancelledError());
          },
        };
        const settle = () => {
          entry.running.delete(call);
          if (entry.running.size === 0) api.dispatch(loadingChanged(action.type, false, call.failure));
        };
        const origin = action[ORIGIN] ?? newOrigin();
        if (entry.running.size === 0) api.dispatch(loadingChanged(action.type, true));
        entry.running.add(call);
        call.task = sagas.run(function* () {
          try {
            yield setContext({ origin });
            const result = yield* entry.run(action);
            if (!action[ORIGIN] && isStale(origin)) throw new CancelledError();
            attempt?.succeeded();
            resolve(result);
          } catch (thrown) {
            // What the former account was refused is nothing to tell the next one.
            const failure = isStale(origin) ? new CancelledError() : thrown;
            if ((attempt?.failed(failure) ?? true) && !origin.isBackgroundRefresh) reportFailure(failure);
            if (!(failure instanceof CancelledError)) call.failure = failure;
            reject(failure);
          } finally {
            settle();
          }
        });
      });

    return (next) => (received) => {
      const action = received as AnyAction;
      const entry = entries.get(action.type);
      if (!entry) {
        next(action);
        return done;
      }
      const thing = entry.thingOf && String(entry.thingOf(action));
      if (thing !== undefined && [...entry.running].some((call) => call.thing === thing))
        return quiet(Promise.reject(new CancelledError()));
      const overtaken = entry.isLatest && !isStale(action[ORIGIN]) ? [...entry.running] : [];
      next(action);
      const answer = start(entry, action, thing);
      for (const call of overtaken) {
        call.drop();
        call.task?.cancel();
      }
      return quiet(answer);
    };
  };
}

/** A caller that doesn't wait for the answer needs no handler of its own for a failure already reported. */
function quiet<T>(answer: Promise<T>): Promise<T> {
  answer.catch(ignore);
  return answer;
}
