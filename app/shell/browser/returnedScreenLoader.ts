import type { StackChange } from 'app/core/navigation/actions';
import { getCurrentScreen, type NavigationState } from 'app/core/navigation/state';
import type { Dispatch } from 'app/core/store/action';
import { loadInitialData } from 'app/shell/navigation/initialData';
import { getOpenKeys } from './stacks';

/** Asks for the first data of what comes back and opens anew. What the app itself opens gets them on the road. */
export function createReturnedScreenLoader(dispatch: Dispatch) {
  /** Those of the open screens that have their first data, or have asked for them. */
  let loaded: string[] = [];

  return (change: StackChange | undefined, router: NavigationState) => {
    const screen = getCurrentScreen(router);
    const isLoaded = loaded.includes(screen.key);
    loaded = getOpenKeys(router).filter((key) => key === screen.key || loaded.includes(key));
    const comesBack = change?.type === 'Navigation/BACK' || change?.type === 'Navigation/RESTORE';
    if (comesBack && !isLoaded) loadInitialData(dispatch, screen);
  };
}
