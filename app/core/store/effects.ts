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
import { ORIGIN } from './account';
import type { ActionOf, ActionType, ResultOf } from './action';
import { CHANGED } from './loading';
import type { SagaGenerator } from './model';

/** `const body = yield* call(getItem, id)` waits for the answer; a failure is thrown here. */
export function* call<Args extends unknown[], Result>(
  run: (...args: Args) => Result,
  ...args: Args
): SagaGenerator<Awaited<Result>> {
  return (yield sagaCall(run as (...all: unknown[]) => unknown, ...args)) as Awaited<Result>;
}

export function* select<Result>(read: (state: RootState) => Result): SagaGenerator<Result> {
  return (yield sagaSelect(read)) as Result;
}

/** Waits for the next action of one of these types. */
export function* take<T extends ActionType>(...types: T[]): SagaGenerator<ActionOf<T>> {
  return (yield sagaTake(types)) as ActionOf<T>;
}

/** Waits until the effect that was begun before has ended, however that was. */
export function* waitForEffect(type: ActionType): SagaGenerator {
  while (yield* select(({ loading }) => loading.effects[type])) yield sagaTake(CHANGED);
}

/** Runs a part of an effect and gives it up when one of these actions comes; answers whether it came to its end. */
export function* runUntilAction(run: () => SagaGenerator, ...types: ActionType[]): SagaGenerator<boolean> {
  const isDone = function* () {
    yield* run();
    return true;
  };
  const outcome = (yield race({ isDone: sagaCall(isDone), isGivenUp: sagaTake(types) })) as object;
  return 'isDone' in outcome;
}

function* withOrigin<T extends ActionType>(action: ActionOf<T>): SagaGenerator<ActionOf<T>> {
  const origin = yield getContext('origin');
  return { ...action, [ORIGIN]: origin };
}

/** Hands on an action without waiting for it; an effect that fails reports its failure itself. */
export function* put<T extends ActionType>(action: ActionOf<T>): SagaGenerator {
  yield sagaPut(yield* withOrigin(action));
}

/**
 * Waits for an effect that loads what was just written. That is done, whatever becomes of the load; its failure is
 * reported.
 */
export function* reloadAfterWrite<T extends ActionType>(action: ActionOf<T>): SagaGenerator {
  try {
    yield* putAndWait(action);
  } catch {
    // Reported, or overtaken by a newer load.
  }
}

/** To be called after a change: what is still being loaded was read before it, and is asked for again. */
export function* restartLoad<T extends ActionType>(action: ActionOf<T>): SagaGenerator {
  if (yield* select(({ loading }) => loading.effects[action.type])) yield* put(action);
}

/** Hands on an action, waits for its effect and answers its result; its failure is thrown here too. */
export function* putAndWait<T extends ActionType>(action: ActionOf<T>): SagaGenerator<ResultOf<T>> {
  return (yield putResolve(yield* withOrigin(action))) as ResultOf<T>;
}
