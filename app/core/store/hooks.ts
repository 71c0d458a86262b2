import { type RequestState, useRequest } from 'app/core/useRequest';
import type { RootState } from 'app/models';
import { useCallback, useRef } from 'react';
import { useStore as useReduxStore, useSelector } from 'react-redux';
import type { ActionOf, ActionType, ResultOf } from './action';
import type { AppStore } from './createApp';

/** Selects a value from the store. The component re-renders when the value changes (compared with `===`). */
export const useAppState = useSelector.withTypes<RootState>();

export const useStore = useReduxStore as unknown as () => AppStore;
export const useDispatch = () => useStore().dispatch;

/** True while at least one of these effects is running. */
export const useLoading = (...effects: ActionType[]): boolean =>
  useAppState(({ loading }) => effects.some((effect) => loading.effects[effect]));

/**
 * Returns the request state of an effect that puts its result into the store. Spread it on `AsyncContent`, and pass the
 * selected value as `data`.
 *
 * Note: this doesn't start the request. Dispatch the action when the screen opens, usually in
 * `app/shell/navigation/initialData.ts`, otherwise the screen shows its loading indicator forever.
 */
export function useLoadState<T extends ActionType>(action: ActionOf<T>): RequestState<never> {
  // No entry means that the effect is about to start. Treat it as loading, so that the screen doesn't flash "no data".
  const isLoading = useAppState(({ loading }) => loading.effects[action.type] ?? true);
  const error = useAppState(({ loading }) => loading.failures[action.type]);
  return { isLoading, error, refetch: useDispatchAction(action) };
}

/** Returns a function that dispatches the action. It changes only when the action's content does. */
function useDispatchAction<T extends ActionType>(action: ActionOf<T>): () => Promise<ResultOf<T>> {
  const dispatch = useDispatch();
  const latestAction = useRef(action);
  latestAction.current = action;
  const content = JSON.stringify(action);
  // biome-ignore lint/correctness/useExhaustiveDependencies: depends on the action's content, not on its identity
  return useCallback(() => dispatch(latestAction.current), [dispatch, content]);
}

/**
 * Dispatches an action when the component mounts, and again when the action's content changes. The data is the effect's
 * own result, not a value from the store, so it always belongs to this action.
 */
export const useActionRequest = <T extends ActionType>(action: ActionOf<T>) =>
  useRequest<ResultOf<T>>(useDispatchAction(action));
