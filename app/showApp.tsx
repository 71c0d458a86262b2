import { downloadNextScreens } from 'app/shell/browser/downloadNextScreens';
import { dragWithMouse } from 'app/shell/browser/dragWithMouse';
import { followTitle } from 'app/shell/browser/followTitle';
import { keepOffNotch } from 'app/shell/browser/keepOffNotch';
import { AppRegistry } from 'react-native';
import { App, startApp } from './App';
import { pages } from './core/navigation/pages';
import { getCurrentScreen } from './core/navigation/state';
import { settings } from './core/settings';
import iconfont from './images/iconfont.ttf';
import { openTestAccess } from './testAccess';

/** Draws the app into a browser's page. */
export async function showApp() {
  // A phone has the font built in; here icons stay empty until it is there.
  const icons = new FontFace('iconfont', `url("${iconfont}")`);
  document.fonts.add(icons);
  icons.load().catch(console.error);
  const running = startApp();
  if (settings.isLocalBuild) openTestAccess(running);
  followTitle(running.store);
  keepOffNotch();
  dragWithMouse();
  await running.arrive?.();
  // Until then, the page shows its own loading indicator. If the download fails, the screen offers to try again.
  const firstScreen = getCurrentScreen(running.store.getState().router).routeName;
  await Promise.resolve(pages[firstScreen].load()).catch(() => {});
  AppRegistry.registerComponent('trovMobile', () => () => <App {...running} />);
  AppRegistry.runApplication('trovMobile', { rootTag: document.getElementById('root') });
  void downloadNextScreens();
}
