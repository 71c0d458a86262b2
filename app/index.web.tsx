import '@expo/metro-runtime';
import { AppRegistry } from 'react-native';
import { App, startApp } from './App';
import { settings } from './core/settings';
import { needsPhoneFrame, showPhoneFrame } from './phoneFrame';
import { openTestAccess } from './testAccess';

function showApp() {
  const running = startApp();
  if (settings.isLocalBuild) openTestAccess(running);
  AppRegistry.registerComponent('trovMobile', () => () => <App {...running} />);
  AppRegistry.runApplication('trovMobile', { rootTag: document.getElementById('root') });
}

if (needsPhoneFrame()) showPhoneFrame();
else showApp();
