import '@expo/metro-runtime';
import { AppRegistry } from 'react-native';
import { App, navigation, store } from './App';
import { settings } from './core/settings';
import { openTestAccess } from './testAccess';

if (settings.isLocalBuild) openTestAccess(store, navigation);
AppRegistry.registerComponent('trovMobile', () => App);
AppRegistry.runApplication('trovMobile', { rootTag: document.getElementById('root') });
