import { AppRegistry } from 'react-native';
import { App, startApp } from './App';
import { leaveFieldsWithKeyboard } from './core/device/keyboard';
import { lockPortrait } from './core/device/orientation';
import { SingleWindow } from './SingleWindow';
import { reloadOpenScreens } from './shell/navigation/reloadOpenScreens';

lockPortrait();
leaveFieldsWithKeyboard();
const { store, navigation } = startApp();
const askAgain = () => reloadOpenScreens(store);

const MallWindow = () => (
  <SingleWindow onRedraw={askAgain}>
    <App store={store} navigation={navigation} />
  </SingleWindow>
);
// Always the same component: with another one React would draw the whole app anew.
AppRegistry.registerComponent('trovMobile', () => MallWindow);
