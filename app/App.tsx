import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { AppRouter } from './AppRouter';
import { useIconFont } from './components/kit/useIconFont';
import { createNavigationMiddleware } from './core/navigation/navigationMiddleware';
import { createNavigator } from './core/navigation/navigator';
import { createApp } from './core/store/createApp';
import { models } from './models';
import { onError } from './onError';
import { beginSession } from './session';

const { store, start } = createApp({ models, onError, middleware: [createNavigationMiddleware()] });
export const navigation = createNavigator(store);
export { store };

start();
beginSession(store.dispatch);

/** The root component. */
export function App() {
  if (!useIconFont()) return null;
  return (
    <Provider store={store as unknown as Store}>
      <AppRouter navigation={navigation} />
    </Provider>
  );
}
