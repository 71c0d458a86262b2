import { useEffect, useLayoutEffect, useState } from 'react';
import { AppRegistry } from 'react-native';
import { App, startApp } from './App';
import { createCell, useCell } from './core/cell';
import { leaveFieldsWithKeyboard } from './core/device/keyboard';
import { lockPortrait } from './core/device/orientation';
import { loadAgain } from './shell/road/loadAgain';

lockPortrait();
leaveFieldsWithKeyboard();
const { store, navigation } = startApp();
const app = <App store={store} navigation={navigation} />;

/** The windows that are there, the oldest first. */
const windows = createCell<readonly object[]>([]);
let hasDrawn = false;

/**
 * Android ends a window while the app goes on, and draws it anew when somebody comes back. A new size of the phone's font
 * makes the new one before the old one ends, which would clear up after both.
 */
function OnlyWindow() {
  const [own] = useState({});
  useLayoutEffect(() => {
    windows.set([...windows.get(), own]);
    return () => windows.set(windows.get().filter((window) => window !== own));
  }, [own]);
  const [oldest = own] = useCell(windows);
  const isOnly = oldest === own;

  useEffect(() => {
    if (!isOnly) return;
    if (hasDrawn) return loadAgain(store);
    hasDrawn = true;
  }, [isOnly]);
  return isOnly && app;
}
AppRegistry.registerComponent('trovMobile', () => OnlyWindow);
