import type { RootState } from 'app/models';
import {
  getContext,
  putResolve,
  race,
  call as sagaCall,
  put as sagaPut,
  select as sagaSelect,
  take as sagaTake,
} from 'redux-saga/effects';
import type { ActionOf, ActionType, ResultOf } from './action';
import { cancelIfAccountChanged, type EffectOrigin, ORIGIN } from './effectOrigin';
import { LOADING_CHANGED } from './loading';
import type { SagaGenerator } from './model';

/**
 * Calls a function and waits for its result: `const body = yield* call(getItem, id)`. Throws if it fails. If the account
 * has changed, throws a `CancelledError` instead of calling it, because the request would be sent as the next user.
 */
export function* call<Args extends unknown[], Result>(
  run: (...args: Args) => Result,
  ...args: Args
): SagaGenerator<Awaited<Result>> {
  yield* cancelIfAccountChanged();
  return (yield sagaCall(run as (...all: unknown[]) => unknown, ...args)) as Awaited<Result>;
}

export function* select<Result>(read: (state: RootState) => Result): SagaGenerator<Result> {
  return (yield sagaSelect(read)) as Result;
}

/** Waits for the next action of one of these types. */
export function* take<T extends ActionType>(...types: T[]): SagaGenerator<ActionOf<T>> {
  return (yield sagaTake(types)) as ActionOf<T>;
}

/** Waits until the effect isn't running any more, whether it succeeds or fails. */
export function* waitForEffect(type: ActionType): SagaGenerator {
  while (yield* select(({ loading }) => loading.effects[type])) yield sagaTake(LOADING_CHANGED);
}

/** Runs part of an effect, and cancels it if one of these actions is dispatched. Returns whether it was completed. */
export function* runUntilAction(run: () => SagaGenerator, ...types: ActionType[]): SagaGenerator<boolean> {
  const winner = (yield race({ completed: sagaCall(run), cancelled: sagaTake(types) })) as object;
  return 'completed' in winner;
}

function* withOrigin<T extends ActionType>(action: ActionOf<T>): SagaGenerator<ActionOf<T>> {
  const origin = yield getContext('origin');
  return { ...action, [ORIGIN]: origin };
}

/** Dispatches an action without waiting for its effect, which reports its own errors. */
export function* put<T extends ActionType>(action: ActionOf<T>): SagaGenerator {
  yield sagaPut(yield* withOrigin(action));
}

/**
 * Like `put`, to reload other data that a write has changed, such as badge counts. Shows no error, because users would
 * take it for an error of the write.
 */
export function* refreshInBackground<T extends ActionType>(action: ActionOf<T>): SagaGenerator {
  const origin = (yield getContext('origin')) as EffectOrigin;
  yield sagaPut({ ...action, [ORIGIN]: { ...origin, isBackgroundRefresh: true } });
}

/**
 * Reloads data after a write, and waits for it. Doesn't throw if that fails, because the write itself has succeeded.
 */
export function* reloadAfterWrite<T extends ActionType>(action: ActionOf<T>): SagaGenerator {
  try {
    yield* putAndWait(action);
  } catch {
    // The error has been reported, or a newer load has replaced this one.
  }
}

/**
 * Call this after a write. Restarts the load if one is in flight, because its response may predate the write.
 *
 * Note: the effect must be in `latest`, otherwise both loads run.
 */
export function* restartLoad<T extends ActionType>(action: ActionOf<T>): SagaGenerator {
  if (yield* select(({ loading }) => loading.effects[action.type])) yield* put(action);
}

/** Dispatches an action and waits for its effect. Returns its result, or throws its error. */
export function* putAndWait<T extends ActionType>(action: ActionOf<T>): SagaGenerator<ResultOf<T>> {
  return (yield putResolve(yield* withOrigin(action))) as ResultOf<T>;
}
