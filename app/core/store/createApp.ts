import type { RootState } from 'app/models';
import {
  applyMiddleware,
  legacy_createStore as createStore,
  type Middleware,
  type Reducer,
  type Store,
} from 'redux';
import createSagaMiddleware from 'redux-saga';
import { ACCOUNT_CHANGED, type EffectOrigin, isStale, ORIGIN } from './account';
import type { Dispatch } from './action';
import { createEffectRunner, type OnError } from './effectRunner';
import { CHANGED, loadingReducer } from './loading';
import type { Model } from './model';

type AnyAction = { type: string; [ORIGIN]?: EffectOrigin };
type ModelState = Record<string, unknown>;

export type AppStore = Pick<Store<RootState>, 'getState' | 'subscribe'> & { dispatch: Dispatch };

interface Application {
  store: AppStore;
  /** Runs the models' watchers and subscriptions. */
  start: () => void;
}

/** One state out of two: what belongs to the account from the first, what outlives it from the second. */
function joined({ keepOnAccountChange }: Model, ofAccount: ModelState, ofApp: ModelState): ModelState {
  if (keepOnAccountChange === 'all') return ofApp;
  return { ...ofAccount, ...Object.fromEntries(keepOnAccountChange.map((field) => [field, ofApp[field]])) };
}

function modelReducer(model: Model): Reducer<ModelState, AnyAction> {
  const initial = model.state as unknown as ModelState;
  const reducers = model.reducers as Record<string, Reducer<ModelState, AnyAction>>;
  const prefix = `${model.namespace}/`;
  return (state = initial, action) => {
    if (action.type === ACCOUNT_CHANGED) return joined(model, initial, state);
    const reduce = action.type.startsWith(prefix) ? reducers[action.type.slice(prefix.length)] : undefined;
    if (!reduce) return state;
    const next = reduce(state, action);
    return isStale(action[ORIGIN]) ? joined(model, state, next) : next;
  };
}

interface Parts {
  models: readonly Model[];
  onError: OnError;
  /** Sees every action first. */
  middleware?: Middleware[];
}

export function createApp({ models, onError, middleware = [] }: Parts): Application {
  const reducers: Record<string, Reducer> = { loading: loadingReducer };
  for (const model of models) reducers[model.namespace] = modelReducer(model);
  const rootReducer = (state: Record<string, unknown> = {}, action: AnyAction) => {
    // Most actions are for one part alone; the very first and a change of account are for all.
    const owner = action.type === CHANGED ? 'loading' : action.type.split('/')[0];
    const concerned = owner in reducers ? [owner] : Object.keys(reducers);
    const next = { ...state };
    for (const name of concerned) next[name] = reducers[name](state[name], action);
    return concerned.some((name) => next[name] !== state[name]) ? next : state;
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
