import type { Id } from 'app/core/id';
import type { RootState } from 'app/models';
import type { Effect as SagaEffect } from 'redux-saga/effects';
import type {
  ActionName,
  ActionOf,
  ActionType,
  Dispatch,
  NamedAction,
  NamedResult,
  Namespace,
  ResultOf,
} from './action';

export type SagaGenerator<Result = void> = Generator<SagaEffect, Result>;

export interface Model<N extends Namespace = Namespace> {
  namespace: N;
  state: RootState[N];
  reducers: Record<string, (state: RootState[N], action: never) => RootState[N]>;
  effects: Record<string, (action: never) => SagaGenerator<unknown>>;
  /** Effects of which only the newest call counts; the ones it overtakes reject with `CancelledError`. */
  latest: readonly string[];
  /** Effects that ignore further calls while one runs; those reject with `CancelledError`. */
  leading: readonly string[];
  /** The same for calls that are about the same thing, which each names; what is about another runs beside it. */
  leadingByKey: Readonly<Partial<Record<string, (action: never) => Id>>>;
  /** Effects whose answer, once lost, is asked for again until it is there. */
  retryUntilLoaded: readonly string[];
  /** The fields that stay when the account changes. All others go back to their defaults. */
  keepOnAccountChange: 'all' | readonly (keyof RootState[N])[];
  /** Runs once when the store starts. */
  subscriptions: readonly ((dispatch: Dispatch) => void)[];
  /** A task that runs from the start of the store to the end of the process. */
  watch?: () => SagaGenerator;
}

interface Definition<N extends Namespace, Reduced extends ActionName<N>> {
  namespace: N;
  state: RootState[N];
  reducers?: {
    [Name in Reduced]: (state: RootState[N], action: NamedAction<N, Name>) => RootState[N];
  };
  latest?: readonly Exclude<ActionName<N>, Reduced>[];
  leading?: readonly Exclude<ActionName<N>, Reduced>[];
  leadingByKey?: { [Name in Exclude<ActionName<N>, Reduced>]?: (action: NamedAction<N, Name>) => Id };
  retryUntilLoaded?: readonly Exclude<ActionName<N>, Reduced>[];
  keepOnAccountChange?: 'all' | readonly (keyof RootState[N])[];
  subscriptions?: readonly ((dispatch: Dispatch) => void)[];
  watch?: () => SagaGenerator;
}

/** Whatever isn't a reducer is an effect; only a model without any may leave them out. */
type Effects<N extends Namespace, Name extends ActionName<N>> = [Name] extends [never]
  ? { effects?: Record<never, never> }
  : { effects: { [One in Name]: (action: NamedAction<N, One>) => SagaGenerator<NamedResult<N, One>> } };

/** The effects of a part of a model's actions, for a model that takes several files. */
export type EffectsOf<PartOfActions> = {
  [Type in keyof PartOfActions & ActionType as Type extends `${string}/${infer Name}` ? Name : never]: (
    action: ActionOf<Type>,
  ) => SagaGenerator<ResultOf<Type>>;
};

/** Every action of the model's list is either a reducer or an effect. */
export function createModel<N extends Namespace, Reduced extends ActionName<N> = never>(
  definition: Definition<N, Reduced> & Effects<N, Exclude<ActionName<N>, Reduced>>,
): Model<N> {
  return {
    reducers: {},
    effects: {},
    latest: [],
    leading: [],
    leadingByKey: {},
    retryUntilLoaded: [],
    keepOnAccountChange: [],
    subscriptions: [],
    ...definition,
  };
}
