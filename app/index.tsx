import { AppRegistry } from 'react-native';
import { App, startApp } from './App';
import { blurFieldWhenKeyboardHides } from './core/device/keyboard';
import { lockPortrait } from './core/device/orientation';
import { SingleWindow } from './SingleWindow';
import { reloadOpenScreens } from './shell/navigation/reloadOpenScreens';

lockPortrait();
blurFieldWhenKeyboardHides();
const { store, navigation } = startApp();
const refetchScreens = () => reloadOpenScreens(store);

const AppWindow = () => (
  <SingleWindow onRecreate={refetchScreens}>
    <App store={store} navigation={navigation} />
  </SingleWindow>
);
// Always register the same component, otherwise React would remount the whole app in a new window.
AppRegistry.registerComponent('trovMobile', () => AppWindow);
