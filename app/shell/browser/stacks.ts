import { openRoute } from 'app/core/navigation/actions';
import { lacksParams } from 'app/core/navigation/page';
import { isLoginScreen, pages } from 'app/core/navigation/pages';
import { getCurrentScreen, type NavigationState, type StackRoute } from 'app/core/navigation/state';
import { initialNavigation, routerReducer } from 'app/shell/navigation/routerReducer';
import { urlToScreen } from './screenUrl';

/** So many screens stay open above the tabs; what lies deeper opens anew. */
const SCREENS_KEPT = 5;

export const keyOf = (stack: NavigationState) => getCurrentScreen(stack).key;

/** The screen of an address over the first tab, where its back arrow leads. */
export function stackOfAddress(address: string): NavigationState {
  const { routeName, params } = urlToScreen(address);
  return routerReducer(initialNavigation, openRoute(routeName, params));
}

/** What a page gives away to others: its address's screen, and the first tab alone where that doesn't say enough. */
export function stackForOthers(address: string): NavigationState {
  const stack = stackOfAddress(address);
  const { routeName, params } = getCurrentScreen(stack);
  return lacksParams(pages[routeName], params) ? initialNavigation : stack;
}

/**
 * The stack of another page; of the screens that are still open it takes the parameters as they are now. The tabs are
 * always open: theirs are those of the link that led to the page.
 */
export function withNewest({ index, routes }: NavigationState, current: NavigationState): NavigationState {
  const newest = (route: StackRoute): StackRoute =>
    route.routes ? route : (current.routes.find(({ key }) => key === route.key) ?? route);
  return { index, routes: routes.map(newest) };
}

export function withFewScreens(stack: NavigationState): NavigationState {
  const [home, ...screens] = stack.routes;
  if (screens.length <= SCREENS_KEPT) return stack;
  const kept = [home, ...screens.slice(-SCREENS_KEPT)];
  return { index: kept.length - 1, routes: kept };
}

/**
 * The screen that is seen, and under a login the one that it leads back to. Those below would ask for their data now, and
 * show it after this one has changed it.
 */
export function withSeenScreen({ routes }: NavigationState): NavigationState {
  const seen = routes.findLastIndex(({ routeName }) => !isLoginScreen(routeName));
  const kept = [...routes.slice(0, Math.min(seen, 1)), ...routes.slice(seen)];
  return { index: kept.length - 1, routes: kept };
}

/** The screens that lie ready: the other tabs ask for their data at each return. */
export const openKeys = ({ routes }: NavigationState): string[] =>
  routes.flatMap((route) => [route.key, ...(route.routes ? [route.routes[route.index ?? 0].key] : [])]);
