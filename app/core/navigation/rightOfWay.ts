import type { NavigationAction } from './actions';
import { isRouteOpen, type NavigationState } from './state';

interface Traffic {
  /** The last change of screen was only just made. */
  isPaused: boolean;
  /** A tap's handler asked for the change at once. */
  isTap: boolean;
  /** It was asked for under another account. */
  isStale: boolean;
}

/**
 * Whether a change of screen may be made now, has to wait or comes to nothing. Of two taps in the same moment the second
 * wasn't meant; the app's own steps all were, unless the screen or the account that asked is gone.
 */
export function rightOfWay(
  { type, from }: Pick<NavigationAction, 'type' | 'from'>,
  state: NavigationState,
  { isPaused, isTap, isStale }: Traffic,
): 'go' | 'wait' | 'drop' {
  if (isStale || (from && !isRouteOpen(state, from))) return 'drop';
  if (!isPaused || type === 'Navigation/SET_PARAMS') return 'go';
  return isTap && type !== 'Navigation/BACK' ? 'drop' : 'wait';
}
