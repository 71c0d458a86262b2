import type { StackChange } from 'app/core/navigation/actions';
import { getCurrentScreen, type NavigationState } from 'app/core/navigation/state';
import type { Dispatch } from 'app/core/store/action';
import { loadInitialData } from 'app/shell/navigation/initialData';
import { getOpenKeys } from './stacks';

/**
 * Loads the initial data of a screen that is mounted again because the user has gone back or forward to it. For new
 * screens, `navigationMiddleware.ts` does that.
 */
export function createReturnedScreenLoader(dispatch: Dispatch) {
  /** Keys of the open screens whose initial data has been requested. */
  let loaded: string[] = [];

  return (change: StackChange | undefined, router: NavigationState) => {
    const screen = getCurrentScreen(router);
    const isLoaded = loaded.includes(screen.key);
    loaded = getOpenKeys(router).filter((key) => key === screen.key || loaded.includes(key));
    const comesBack = change?.type === 'Navigation/BACK' || change?.type === 'Navigation/RESTORE';
    if (comesBack && !isLoaded) loadInitialData(dispatch, screen);
  };
}
