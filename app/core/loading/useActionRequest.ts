import type { Action, ActionOf, ActionType, ResultOf } from 'app/core/store/action';
import { useDispatch } from 'app/core/store/hooks';
import { useCallback, useRef } from 'react';
import { type RequestOptions, useRequest } from './useRequest';

/** Effects that return data. The others put theirs into the store: use `useStoreRequest` for these. */
type ActionWithResult = {
  [T in ActionType]: Action['result'] extends ResultOf<T> ? never : T;
}[ActionType];

/** Describes an action, so that equal requests can be found. A link may bring an id as text. */
export const contentOf = (action: object) =>
  JSON.stringify(action, (_, value) => (typeof value === 'number' ? String(value) : value));

/** Returns a function that dispatches the action. It changes only when the action's content does. */
export function useDispatchAction<T extends ActionType>(action: ActionOf<T>): () => Promise<ResultOf<T>> {
  const dispatch = useDispatch();
  const latestAction = useRef(action);
  latestAction.current = action;
  const content = contentOf(action);
  // biome-ignore lint/correctness/useExhaustiveDependencies: depends on the action's content, not on its identity
  return useCallback(() => dispatch(latestAction.current), [dispatch, content]);
}

/**
 * Dispatches an action when the component mounts, and again when the action's content changes. The data is the effect's
 * own result, not a value from the store, so it always belongs to this action.
 */
export function useActionRequest<T extends ActionWithResult>(action: ActionOf<T>, options?: RequestOptions) {
  const load = useDispatchAction(action);
  return useRequest<ResultOf<T>>(load, [load], options);
}
