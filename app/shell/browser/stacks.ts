import { openRoute } from 'app/core/navigation/actions';
import { hasMissingParams } from 'app/core/navigation/definePage';
import { isLoginScreen, pageRegistry } from 'app/core/navigation/pageRegistry';
import { getCurrentScreen, type NavigationState, type StackRoute } from 'app/core/navigation/state';
import { initialNavigation, routerReducer } from 'app/shell/navigation/routerReducer';
import { urlToScreen } from './screenUrl';

/** So many screens stay open above the tabs; what lies deeper opens anew. */
const MAX_OPEN_SCREENS = 5;

export const getScreenKey = (stack: NavigationState) => getCurrentScreen(stack).key;

/** The screen of an address over the first tab, where its back arrow leads. */
export function getStackForUrl(url: string): NavigationState {
  const { routeName, params } = urlToScreen(url);
  return routerReducer(initialNavigation, openRoute(routeName, params));
}

/** What a page gives away to others: its address's screen, and the first tab alone where that doesn't say enough. */
export function getPublicStack(url: string): NavigationState {
  const stack = getStackForUrl(url);
  const { routeName, params } = getCurrentScreen(stack);
  return hasMissingParams(pageRegistry[routeName], params) ? initialNavigation : stack;
}

/**
 * The stack of another page; of the screens that are still open it takes the parameters as they are now. The tabs are
 * always open: theirs are those of the link that led to the page.
 */
export function withCurrentParams(
  { index, routes }: NavigationState,
  current: NavigationState,
): NavigationState {
  const updateParams = (route: StackRoute): StackRoute =>
    route.routes ? route : (current.routes.find(({ key }) => key === route.key) ?? route);
  return { index, routes: routes.map(updateParams) };
}

export function limitOpenScreens(stack: NavigationState): NavigationState {
  const [home, ...screens] = stack.routes;
  if (screens.length <= MAX_OPEN_SCREENS) return stack;
  const keptRoutes = [home, ...screens.slice(-MAX_OPEN_SCREENS)];
  return { index: keptRoutes.length - 1, routes: keptRoutes };
}

/**
 * The screen that is seen, and under a login the one that it leads back to. Those below would ask for their data now, and
 * show it after this one has changed it.
 */
export function withVisibleScreen({ routes }: NavigationState): NavigationState {
  const visibleIndex = routes.findLastIndex(({ routeName }) => !isLoginScreen(routeName));
  const keptRoutes = [...routes.slice(0, Math.min(visibleIndex, 1)), ...routes.slice(visibleIndex)];
  return { index: keptRoutes.length - 1, routes: keptRoutes };
}

/** The screens that lie ready: the other tabs ask for their data at each return. */
export const getOpenKeys = ({ routes }: NavigationState): string[] =>
  routes.flatMap((route) => [route.key, ...(route.routes ? [route.routes[route.index ?? 0].key] : [])]);
