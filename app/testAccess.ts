import type { RunningApp } from './App';
import type { Navigation } from './core/navigation/navigation';
import { isRouteName } from './core/navigation/pageRegistry';
import type { AppStore } from './core/store/createApp';

/** Lets the screenshot command and the end-to-end tests control the app, as `window.app`. Only in local builds. */
export interface TestAccess {
  dispatch: AppStore['dispatch'];
  getState: AppStore['getState'];
  /** Opens a screen as a tap would. Resolves to whether it has opened. */
  open: Navigation['navigate'];
}

declare global {
  interface Window {
    app: TestAccess;
  }
}

export function exposeTestAccess({ store, navigation }: RunningApp) {
  const open: Navigation['navigate'] = async (name, ...params) => {
    if (!isRouteName(name)) throw new Error(`There is no screen ${name}`);
    return navigation.navigate(name, ...params);
  };
  window.app = { dispatch: store.dispatch, getState: store.getState, open };
}
