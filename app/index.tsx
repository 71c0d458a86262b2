import { useLayoutEffect, useState } from 'react';
import { AppRegistry } from 'react-native';
import { App, startApp } from './App';
import { createCell, useCell } from './core/cell';
import { leaveFieldsWithKeyboard } from './core/device/keyboard';
import { lockPortrait } from './core/device/orientation';

lockPortrait();
leaveFieldsWithKeyboard();
const app = <App {...startApp()} />;

/** The windows that are there, the oldest first. */
const windows = createCell<readonly object[]>([]);

/** A new size of the phone's font makes a new window before the old one ends, and that would clear up after both. */
function OnlyWindow() {
  const [own] = useState({});
  useLayoutEffect(() => {
    windows.set([...windows.get(), own]);
    return () => windows.set(windows.get().filter((window) => window !== own));
  }, [own]);
  const [oldest = own] = useCell(windows);
  return oldest === own && app;
}
AppRegistry.registerComponent('trovMobile', () => OnlyWindow);
