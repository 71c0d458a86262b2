import '@expo/metro-runtime';
import { AppRegistry } from 'react-native';
import { App, startApp } from './App';
import { settings } from './core/settings';
import { openTestAccess } from './testAccess';

const running = startApp();
if (settings.isLocalBuild) openTestAccess(running);
AppRegistry.registerComponent('trovMobile', () => () => <App {...running} />);
AppRegistry.runApplication('trovMobile', { rootTag: document.getElementById('root') });
