import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import type { AppStore } from './createApp';

/**
 * Provides a store to components. The cast is needed because Redux has no type for a `dispatch` that returns results.
 */
export const StoreProvider = ({ store, children }: { store: AppStore; children: ReactNode }) => (
  <Provider store={store as unknown as Store}>{children}</Provider>
);
