import type { NavigationAction } from 'app/core/navigation/actions';

interface NavigationConditions {
  /** The previous navigation was only a moment ago. */
  isPaused: boolean;
  /** A tap handler has dispatched the action. */
  isTap: boolean;
  /** The screen that dispatched the action was closed, or its user has logged out. */
  isSourceClosed: boolean;
}

/**
 * Whether to navigate now (`go`), after the pause that follows each navigation (`wait`), or not at all (`drop`). During
 * the pause, another tap is dropped as an accidental double tap, while the app's own navigation waits.
 */
export function decideNavigation(
  type: NavigationAction['type'],
  { isPaused, isTap, isSourceClosed }: NavigationConditions,
): 'go' | 'wait' | 'drop' {
  if (isSourceClosed) return 'drop';
  if (!isPaused || type === 'Navigation/SET_PARAMS') return 'go';
  return isTap && type !== 'Navigation/BACK' ? 'drop' : 'wait';
}
