import type { RootState } from 'app/models';
import { useStore as useReduxStore, useSelector } from 'react-redux';
import type { ActionType } from './action';
import type { AppStore } from './createApp';

/** Selects a value from the store. The component re-renders when the value changes (compared with `===`). */
export const useAppState = useSelector.withTypes<RootState>();

export const useStore = useReduxStore as unknown as () => AppStore;
export const useDispatch = () => useStore().dispatch;

/** True while at least one of these effects is running. */
export const useLoading = (...effects: ActionType[]): boolean =>
  useAppState(({ loading }) => effects.some((effect) => loading.effects[effect]));
