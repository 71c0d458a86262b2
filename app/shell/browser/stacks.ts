import { openRoute } from 'app/core/navigation/actions';
import { hasMissingParams } from 'app/core/navigation/definePage';
import { isLoginScreen, pageRegistry } from 'app/core/navigation/pageRegistry';
import { getCurrentScreen, type NavigationState, type StackRoute } from 'app/core/navigation/state';
import { initialNavigation, routerReducer } from 'app/shell/navigation/routerReducer';
import { urlToScreen } from './screenUrl';

/**
 * How many screens above the tabs stay mounted. If the user goes back further, the screen is restored from the history
 * entry.
 */
const MAX_OPEN_SCREENS = 5;

export const getScreenKey = (stack: NavigationState) => getCurrentScreen(stack).key;

/** The screen of the URL on top of the home tab, so that its back arrow has somewhere to go. */
export function getStackForUrl(url: string): NavigationState {
  const { routeName, params } = urlToScreen(url);
  return routerReducer(initialNavigation, openRoute(routeName, params));
}

/**
 * The stack to show for another user's history entry: the screen of its URL, or the home tab if the URL lacks required
 * params.
 */
export function getPublicStack(url: string): NavigationState {
  const stack = getStackForUrl(url);
  const { routeName, params } = getCurrentScreen(stack);
  return hasMissingParams(pageRegistry[routeName], params) ? initialNavigation : stack;
}

/**
 * Updates the stack of a history entry with the current params of the screens that are still open. Tabs are always
 * open, so they keep the params of the entry.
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
 * Reduces a restored stack to the home tab and the visible screen, or the screen below an open login form. Screens
 * further down would load their data now, and it would be stale by the time the user goes back to them.
 */
export function withVisibleScreen({ routes }: NavigationState): NavigationState {
  const visibleIndex = routes.findLastIndex(({ routeName }) => !isLoginScreen(routeName));
  const keptRoutes = [...routes.slice(0, Math.min(visibleIndex, 1)), ...routes.slice(visibleIndex)];
  return { index: keptRoutes.length - 1, routes: keptRoutes };
}

/**
 * Keys of the mounted screens. Only the active tab is included, because the others reload their data whenever the user
 * opens them.
 */
export const getOpenKeys = ({ routes }: NavigationState): string[] =>
  routes.flatMap((route) => [route.key, ...(route.routes ? [route.routes[route.index ?? 0].key] : [])]);
