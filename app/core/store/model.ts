import type { Id } from 'app/core/id';
import type { RootState } from 'app/models';
import type { Effect as SagaEffect } from 'redux-saga/effects';
import type {
  Action,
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
  /** Effects where a new call cancels the earlier ones, which then reject with `CancelledError`. */
  latest: readonly string[];
  /** Effects that ignore further calls while one is running. The ignored calls reject with `CancelledError`. */
  leading: readonly string[];
  /** Like `leading`, but ignores only calls with the same key, for example the same order ID. */
  leadingByKey: Readonly<Partial<Record<string, (action: never) => Id>>>;
  /**
   * Effects that are retried automatically after a network or server error. Use it for data that has no retry button.
   */
  retryUntilLoaded: readonly string[];
  /** Like `retryUntilLoaded`, for data of which several records are open, for example by item ID. */
  retryUntilLoadedByKey: Readonly<Partial<Record<string, (action: never) => Id>>>;
  /** Fields that are kept when the account changes. All others are reset to their defaults. */
  keepOnAccountChange: 'all' | readonly (keyof RootState[N])[];
  /** Functions that are called once, when the app starts. */
  subscriptions: readonly ((dispatch: Dispatch) => void)[];
  /** A saga that runs until the app is closed. */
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
  retryUntilLoadedByKey?: {
    [Name in Exclude<ActionName<N>, Reduced>]?: (action: NamedAction<N, Name>) => Id;
  };
  keepOnAccountChange?: 'all' | readonly (keyof RootState[N])[];
  subscriptions?: readonly ((dispatch: Dispatch) => void)[];
  watch?: () => SagaGenerator;
}

/** If an action declares no result, whatever its effect returns is ignored. */
type Effect<HandledAction, Result> = (
  action: HandledAction,
) => SagaGenerator<Action['result'] extends Result ? unknown : Result>;

/** Every action without a reducer needs an effect. `effects` may be omitted only if all actions have reducers. */
type Effects<N extends Namespace, Name extends ActionName<N>> = [Name] extends [never]
  ? { effects?: Record<never, never> }
  : { effects: { [One in Name]: Effect<NamedAction<N, One>, NamedResult<N, One>> } };

/** The effects in one file of a model that is split into several files. */
export type EffectsOf<PartOfActions> = {
  [Type in keyof PartOfActions & ActionType as Type extends `${string}/${infer Name}` ? Name : never]: Effect<
    ActionOf<Type>,
    ResultOf<Type>
  >;
};

/** Creates a model. The compiler checks that every action has either a reducer or an effect. */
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
    retryUntilLoadedByKey: {},
    keepOnAccountChange: [],
    subscriptions: [],
    ...definition,
  };
}
