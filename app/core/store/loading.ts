import type { ActionType, Namespace } from './action';

/** Which effects are running: any at all (`global`), by namespace (`models`) and by action type (`effects`). */
export interface LoadingState {
  global: boolean;
  models: Partial<Record<Namespace, boolean>>;
  effects: Partial<Record<ActionType, boolean>>;
}

export const LOADING_CHANGED = '@@loading/changed';

export const loadingChanged = (effect: string, running: boolean) => ({
  type: LOADING_CHANGED,
  effect,
  running,
});

const idle: LoadingState = { global: false, models: {}, effects: {} };

export function loadingReducer(state = idle, action: { type: string }): LoadingState {
  if (action.type !== LOADING_CHANGED) return state;
  const { effect, running } = action as ReturnType<typeof loadingChanged>;
  const effects = { ...state.effects, [effect]: running };
  const namespace = effect.split('/')[0];
  const runs = Object.entries(effects).filter(([, runs]) => runs);
  return {
    global: runs.length > 0,
    models: { ...state.models, [namespace]: runs.some(([type]) => type.startsWith(`${namespace}/`)) },
    effects,
  };
}
