import { getCurrentScreen } from 'app/core/navigation/state';
import type { AppStore } from 'app/core/store/createApp';
import { loadInitialData } from './initialData';

/**
 * For a window that is drawn anew: what its screens were told has ended with the former one, or grown old. Each asks for
 * its first data again, those that are covered once they come back. Answers a function that ends this.
 */
export function reloadOpenScreens({ dispatch, getState, subscribe }: AppStore): () => void {
  const { routes } = getState().router;
  const waiting = new Set(routes.map((_, index) => getCurrentScreen({ routes, index }).key));
  const look = () => {
    const screen = getCurrentScreen(getState().router);
    if (waiting.delete(screen.key)) loadInitialData(dispatch, screen);
  };
  look();
  return subscribe(look);
}
