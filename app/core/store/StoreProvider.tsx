import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import type { AppStore } from './createApp';

/** Hands a store down to components. Redux has no type for one whose dispatch answers results. */
export const StoreProvider = ({ store, children }: { store: AppStore; children: ReactNode }) => (
  <Provider store={store as unknown as Store}>{children}</Provider>
);
