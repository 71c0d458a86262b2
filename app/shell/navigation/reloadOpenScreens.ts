import { getCurrentScreen } from 'app/core/navigation/state';
import type { AppStore } from 'app/core/store/createApp';
import { loadInitialData } from './initialData';

/**
 * Loads the initial data of all open screens again: now for the visible one, and for the others when the user goes back
 * to them. Use it when Android has recreated the app's window, because requests of the previous window were cancelled
 * and its data may be stale. Returns a function that stops this.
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
