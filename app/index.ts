import { AppRegistry } from 'react-native';
import { App } from './App';
import { lockPortrait } from './core/device/orientation';

lockPortrait();
AppRegistry.registerComponent('trovMobile', () => App);
