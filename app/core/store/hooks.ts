import type { RootState } from 'app/models';
import { useDispatch as useReduxDispatch, useSelector } from 'react-redux';
import type { ActionType, Dispatch } from './action';

/** What a component reads of the state; it draws again when the value changes (compared by identity). */
export const useAppState = useSelector.withTypes<RootState>();

export const useDispatch = useReduxDispatch as unknown as () => Dispatch;

/** True while the effect runs. */
export const useLoading = (effect: ActionType): boolean =>
  useAppState(({ loading }) => loading.effects[effect] ?? false);
