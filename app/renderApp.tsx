import { downloadNextScreens } from 'app/shell/browser/downloadNextScreens';
import { dragWithMouse } from 'app/shell/browser/dragWithMouse';
import { syncDocumentTitle } from 'app/shell/browser/syncDocumentTitle';
import { syncViewportFit } from 'app/shell/browser/syncViewportFit';
import { AppRegistry } from 'react-native';
import { App, startApp } from './App';
import { pageRegistry } from './core/navigation/pageRegistry';
import { getCurrentScreen } from './core/navigation/state';
import { settings } from './core/settings';
import iconfont from './images/iconfont.ttf';
import { exposeTestAccess } from './testAccess';

/** Starts the app in a browser. */
export async function renderApp() {
  // Android has the icon font built in, but browsers must download it. Until then, icons are invisible.
  const icons = new FontFace('iconfont', `url("${iconfont}")`);
  document.fonts.add(icons);
  icons.load().catch(console.error);
  const running = startApp();
  if (settings.isLocalBuild) exposeTestAccess(running);
  syncDocumentTitle(running.store);
  syncViewportFit();
  dragWithMouse();
  await running.showInitialScreen?.();
  // Load the first screen before rendering, because until then the page shows its own loading indicator. If the
  // download fails, the screen shows an error with a retry button.
  const firstScreen = getCurrentScreen(running.store.getState().router).routeName;
  await Promise.resolve(pageRegistry[firstScreen].load()).catch(() => {});
  AppRegistry.registerComponent('trovMobile', () => () => <App {...running} />);
  AppRegistry.runApplication('trovMobile', { rootTag: document.getElementById('root') });
  void downloadNextScreens();
}
