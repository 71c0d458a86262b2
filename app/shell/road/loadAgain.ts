import { getCurrentScreen, isRouteOpen } from 'app/core/navigation/state';
import type { AppStore } from 'app/core/store/createApp';
import { loadEntry } from './entryLoading';

/**
 * For a window that is drawn anew: what its screens were told has ended with the former one, or grown old. Each asks for
 * its first data again, those that are covered once they come back.
 */
export function loadAgain({ dispatch, getState, subscribe }: AppStore) {
  const { routes } = getState().router;
  let waiting = routes.map((_, index) => getCurrentScreen({ routes, index }).key);

  const look = () => {
    const { router } = getState();
    const screen = getCurrentScreen(router);
    const isBack = waiting.includes(screen.key);
    waiting = waiting.filter((key) => key !== screen.key && isRouteOpen(router, key));
    if (!waiting.length) stop();
    if (isBack) loadEntry(dispatch, screen);
  };
  const stop = subscribe(look);
  look();
}
