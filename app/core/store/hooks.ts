import type { Question } from 'app/core/useAnswer';
import type { RootState } from 'app/models';
import { useStore as useReduxStore, useSelector } from 'react-redux';
import type { ActionOf, ActionType } from './action';
import type { AppStore } from './createApp';

/** What a component reads of the state; it draws again when the value changes (compared by identity). */
export const useAppState = useSelector.withTypes<RootState>();

export const useStore = useReduxStore as unknown as () => AppStore;
export const useDispatch = () => useStore().dispatch;

/** True while one of the effects runs. */
export const useLoading = (...effects: ActionType[]): boolean =>
  useAppState(({ loading }) => effects.some((effect) => loading.effects[effect]));

/**
 * How it goes with first data that an effect brings into the state, whoever began it. `{...useLoad(action)}` with
 * what the state holds as `answer` is what `Answered` draws.
 */
export function useLoad<T extends ActionType>(action: ActionOf<T>): Question<never> {
  const dispatch = useDispatch();
  const isAsking = useLoading(action.type);
  const failure = useAppState(({ loading }) => loading.failures[action.type]);
  return { isAsking, failure, askAgain: () => dispatch(action) };
}
