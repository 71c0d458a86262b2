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
// Always the same component: with another one React would draw the whole app anew.
AppRegistry.registerComponent('trovMobile', () => AppWindow);
