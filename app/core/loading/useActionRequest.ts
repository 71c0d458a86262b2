import type { Action, ActionOf, ActionType, ResultOf } from 'app/core/store/action';
import { useDispatch } from 'app/core/store/hooks';
import { useCallback, useRef } from 'react';
import { type RequestOptions, useRequest } from './useRequest';

/** Actions whose effect returns data. The other effects put theirs into the store: use `useStoreRequest` for these. */
type ActionWithResult = {
  [T in ActionType]: Action['result'] extends ResultOf<T> ? never : T;
}[ActionType];

/**
 * Serializes an action to compare it with others. Numbers become strings, because a link may provide an ID as a string.
 */
export const serializeAction = (action: object) =>
  JSON.stringify(action, (_, value) => (typeof value === 'number' ? String(value) : value));

/**
 * Returns a function that dispatches the action. Its identity changes only when the action's content does, so it can be
 * a dependency of an effect.
 */
export function useDispatchAction<T extends ActionType>(action: ActionOf<T>): () => Promise<ResultOf<T>> {
  const dispatch = useDispatch();
  const latestAction = useRef(action);
  latestAction.current = action;
  const content = serializeAction(action);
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
