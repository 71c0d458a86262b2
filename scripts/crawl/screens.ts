import { notBuiltPage } from 'app/core/navigation/page';
import { pages, type RouteName } from 'app/pages';

/** Every screen that is built. The tabs' frame opens with each of them. */
export const builtScreens = (Object.keys(pages) as RouteName[]).filter(
  (name) => pages[name] !== notBuiltPage && name !== 'HomeNavigator',
);
