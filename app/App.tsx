// Fills `pageRegistry`, which the other modules use. Keep this import first.
import './pages';
import { syncBrowserHistory } from 'app/shell/browser/syncBrowserHistory';
import { createNavigationMiddleware } from 'app/shell/navigation/navigationMiddleware';
import { AppRouter } from './AppRouter';
import { isWeb } from './core/edition';
import { createNavigation, type Navigation } from './core/navigation/navigation';
import { type AppStore, createApp } from './core/store/createApp';
import { StoreProvider } from './core/store/StoreProvider';
import { models } from './models';
import { onError } from './onError';
import { startSession } from './session';

export interface RunningApp {
  store: AppStore;
  navigation: Navigation;
  /** Opens the screen for the page's URL. Only in the web edition. */
  showInitialScreen?: () => Promise<void>;
}

/** Creates the store with all models, and starts the session. */
export function startApp(): RunningApp {
  const browser = isWeb ? syncBrowserHistory() : undefined;
  const middleware = [createNavigationMiddleware(), ...(browser ? [browser.middleware] : [])];
  const { store, start } = createApp({ models, onError, middleware });
  const navigation = createNavigation(store.dispatch);
  start();
  startSession(store.dispatch);
  return { store, navigation, showInitialScreen: browser?.showInitialScreen };
}

/** The root component. */
export const App = ({ store, navigation }: Pick<RunningApp, 'store' | 'navigation'>) => (
  <StoreProvider store={store}>
    <AppRouter navigation={navigation} />
  </StoreProvider>
);
