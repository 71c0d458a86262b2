import { getCurrentScreen } from 'app/core/navigation/state';
import type { AppStore } from 'app/core/store/createApp';
import { loadInitialData } from './initialData';

/**
 * For a window that is drawn anew: what its screens were told has ended with the former one, or grown old. Each asks for
 * its first data again, those that are covered once they come back. Answers a function that ends this.
 */
export function reloadOpenScreens({ dispatch, getState, subscribe }: AppStore): () => void {
  const { routes } = getState().router;
  const unloadedKeys = new Set(routes.map((_, index) => getCurrentScreen({ routes, index }).key));
  const loadVisibleScreen = () => {
    const screen = getCurrentScreen(getState().router);
    if (unloadedKeys.delete(screen.key)) loadInitialData(dispatch, screen);
  };
  loadVisibleScreen();
  return subscribe(loadVisibleScreen);
}
