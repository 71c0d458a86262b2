import { AppRegistry } from 'react-native';
import { App, startApp } from './App';
import { leaveFieldsWithKeyboard } from './core/device/keyboard';
import { lockPortrait } from './core/device/orientation';
import { OnlyWindow } from './OnlyWindow';
import { loadAgain } from './shell/road/loadAgain';

lockPortrait();
leaveFieldsWithKeyboard();
const { store, navigation } = startApp();
const askAgain = () => loadAgain(store);

const MallWindow = () => (
  <OnlyWindow onRedraw={askAgain}>
    <App store={store} navigation={navigation} />
  </OnlyWindow>
);
// Always the same component: with another one React would draw the whole app anew.
AppRegistry.registerComponent('trovMobile', () => MallWindow);
