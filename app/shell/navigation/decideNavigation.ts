import type { NavigationAction } from 'app/core/navigation/actions';

interface NavigationConditions {
  /** The last change of screen was only just made. */
  isPaused: boolean;
  /** A tap's handler asks for the change at once. */
  isTap: boolean;
  /** The screen or the account that asks was left. */
  isSourceClosed: boolean;
}

/**
 * Whether a change of screen may be made now, has to wait or comes to nothing. Of two taps in the same moment the second
 * wasn't meant; the app's own steps all were.
 */
export function decideNavigation(
  type: NavigationAction['type'],
  { isPaused, isTap, isSourceClosed }: NavigationConditions,
): 'go' | 'wait' | 'drop' {
  if (isSourceClosed) return 'drop';
  if (!isPaused || type === 'Navigation/SET_PARAMS') return 'go';
  return isTap && type !== 'Navigation/BACK' ? 'drop' : 'wait';
}
