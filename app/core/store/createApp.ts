import type { RootState } from 'app/models';
import {
  applyMiddleware,
  legacy_createStore as createStore,
  type Middleware,
  type Reducer,
  type Store,
} from 'redux';
import createSagaMiddleware from 'redux-saga';
import type { Dispatch } from './action';
import { ACCOUNT_CHANGED, type EffectOrigin, isStale, ORIGIN } from './effectOrigin';
import { createEffectRunner, type OnError } from './effectRunner';
import { LOADING_CHANGED, loadingReducer } from './loading';
import type { Model } from './model';

type AnyAction = { type: string; [ORIGIN]?: EffectOrigin };
type ModelState = Record<string, unknown>;

export type AppStore = Pick<Store<RootState>, 'getState' | 'subscribe'> & { dispatch: Dispatch };

interface Application {
  store: AppStore;
  /** Starts the models' `watch` sagas and `subscriptions`. */
  start: () => void;
}

/** Returns `state`, but with the `keepOnAccountChange` fields of `source`. */
function withKeptFields({ keepOnAccountChange }: Model, state: ModelState, source: ModelState): ModelState {
  if (keepOnAccountChange === 'all') return source;
  return {
    ...state,
    ...Object.fromEntries(keepOnAccountChange.map((field) => [field, source[field]])),
  };
}

function modelReducer(model: Model): Reducer<ModelState, AnyAction> {
  const initial = model.state as unknown as ModelState;
  const reducers = model.reducers as Record<string, Reducer<ModelState, AnyAction>>;
  const prefix = `${model.namespace}/`;
  return (state = initial, action) => {
    if (action.type === ACCOUNT_CHANGED) return withKeptFields(model, initial, state);
    const reduce = action.type.startsWith(prefix) ? reducers[action.type.slice(prefix.length)] : undefined;
    if (!reduce) return state;
    const next = reduce(state, action);
    // Effects of the previous account may change only the fields in `keepOnAccountChange`.
    return isStale(action[ORIGIN]) ? withKeptFields(model, state, next) : next;
  };
}

interface Options {
  models: readonly Model[];
  onError: OnError;
  /** Runs before the effects and reducers. */
  middleware?: Middleware[];
}

export function createApp({ models, onError, middleware = [] }: Options): Application {
  const reducers: Record<string, Reducer> = { loading: loadingReducer };
  for (const model of models) reducers[model.namespace] = modelReducer(model);
  const rootReducer = (state: Record<string, unknown> = {}, action: AnyAction) => {
    // The namespace says which reducer handles an action. Redux's first action and `ACCOUNT_CHANGED` go to all of them.
    const owner = action.type === LOADING_CHANGED ? 'loading' : action.type.split('/')[0];
    const affected = owner in reducers ? [owner] : Object.keys(reducers);
    const next = { ...state };
    for (const name of affected) next[name] = reducers[name](state[name], action);
    return affected.some((name) => next[name] !== state[name]) ? next : state;
  };
  const sagas = createSagaMiddleware();
  const store = createStore(
    rootReducer as Reducer,
    applyMiddleware(...middleware, createEffectRunner(models, sagas, onError), sagas),
  ) as unknown as AppStore;

  const start = () => {
    for (const { watch, subscriptions } of models) {
      if (watch) sagas.run(watch);
      for (const subscribe of subscriptions) subscribe(store.dispatch);
    }
  };
  return { store, start };
}
