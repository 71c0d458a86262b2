import { AppRouter } from './AppRouter';
import { createNavigation, type Navigation } from './core/navigation/navigation';
import { createRoad } from './core/navigation/road';
import { type AppStore, createApp } from './core/store/createApp';
import { StoreProvider } from './core/store/StoreProvider';
import { models } from './models';
import { onError } from './onError';
import { beginSession } from './session';

export interface RunningApp {
  store: AppStore;
  navigation: Navigation;
}

/** Starts the app: its store with all models, and its way from screen to screen. */
export function startApp(): RunningApp {
  const { store, start } = createApp({ models, onError, middleware: [createRoad()] });
  const navigation = createNavigation(store.dispatch);
  start();
  beginSession(store.dispatch);
  return { store, navigation };
}

/** The root component. */
export const App = ({ store, navigation }: RunningApp) => (
  <StoreProvider store={store}>
    <AppRouter navigation={navigation} />
  </StoreProvider>
);
