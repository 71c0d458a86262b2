import type { RootState } from 'app/models';
import { useStore as useReduxStore, useSelector } from 'react-redux';
import type { ActionType } from './action';
import type { AppStore } from './createApp';

/** What a component reads of the state; it draws again when the value changes (compared by identity). */
export const useAppState = useSelector.withTypes<RootState>();

export const useStore = useReduxStore as unknown as () => AppStore;
export const useDispatch = () => useStore().dispatch;

/** True while one of the effects runs. */
export const useLoading = (...effects: ActionType[]): boolean =>
  useAppState(({ loading }) => effects.some((effect) => loading.effects[effect]));
