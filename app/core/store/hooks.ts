import { type RequestState, useRequest } from 'app/core/useRequest';
import type { RootState } from 'app/models';
import { useCallback, useRef } from 'react';
import { useStore as useReduxStore, useSelector } from 'react-redux';
import type { ActionOf, ActionType, ResultOf } from './action';
import type { AppStore } from './createApp';

/** What a component reads of the state; it draws again when the value changes (compared by identity). */
export const useAppState = useSelector.withTypes<RootState>();

export const useStore = useReduxStore as unknown as () => AppStore;
export const useDispatch = () => useStore().dispatch;

/** True while one of the effects runs. */
export const useLoading = (...effects: ActionType[]): boolean =>
  useAppState(({ loading }) => effects.some((effect) => loading.effects[effect]));

/**
 * How it goes with first data that an effect brings into the state. It asks for nothing itself: whoever opens the screen
 * does (`app/shell/navigation/initialData.ts`). `{...useLoadState(action)}` with what the state holds as `answer` is what
 * `AsyncContent` draws.
 */
export function useLoadState<T extends ActionType>(action: ActionOf<T>): RequestState<never> {
  // As long as nobody has asked, nothing says that there is nothing.
  const isAsking = useAppState(({ loading }) => loading.effects[action.type] ?? true);
  const failure = useAppState(({ loading }) => loading.failures[action.type]);
  return { isLoading: isAsking, error: failure, refetch: useAsking(action) };
}

/** Dispatches the action; another function once it says something else. */
function useAsking<T extends ActionType>(action: ActionOf<T>): () => Promise<ResultOf<T>> {
  const dispatch = useDispatch();
  const newest = useRef(action);
  newest.current = action;
  const content = JSON.stringify(action);
  // biome-ignore lint/correctness/useExhaustiveDependencies: what the action says decides, not which object says it
  return useCallback(() => dispatch(newest.current), [dispatch, content]);
}

/**
 * Asks for what an effect answers when the component appears, and again when the action says something else. Nothing of
 * it is in the state: what is drawn is always the answer to this question.
 */
export const useActionRequest = <T extends ActionType>(action: ActionOf<T>): RequestState<ResultOf<T>> =>
  useRequest(useAsking(action));
