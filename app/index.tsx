import { AppRegistry } from 'react-native';
import { App, startApp } from './App';
import { lockPortrait } from './core/device/orientation';

lockPortrait();
const running = startApp();
AppRegistry.registerComponent('trovMobile', () => () => <App {...running} />);
