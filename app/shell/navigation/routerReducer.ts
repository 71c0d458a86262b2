import type { NavigateAction, StackChange } from 'app/core/navigation/actions';
import { isLoginScreen } from 'app/core/navigation/pageRegistry';
import {
  getCurrentScreen,
  homeTabConfigKeys,
  isRouteOpen,
  isTabRoute,
  type NavigationState,
  type StackRoute,
} from 'app/core/navigation/state';
import type { TabRouteName } from 'app/pages/index';

const MAX_SAME_ROUTE = 3;
const canRepeat = (route: StackRoute) => route.routeName === 'Item' || route.routeName === 'DesignPage';

const homeRoute: StackRoute = {
  key: 'home',
  routeName: 'HomeNavigator',
  params: {},
  index: 0,
  routes: homeTabConfigKeys.map((routeName) => ({ key: routeName, routeName, params: {} })),
};

export const initialNavigation: NavigationState = { index: 0, routes: [homeRoute] };

const toState = (routes: StackRoute[]): NavigationState => ({ index: routes.length - 1, routes });

const isEmpty = (params: object) => Object.keys(params).length === 0;

/** Shows a tab and closes all screens above the tabs. The tabs stay mounted. */
function showTab(state: NavigationState, tab: TabRouteName, params?: object): NavigationState {
  const home = state.routes.find((route) => route.routeName === 'HomeNavigator') ?? homeRoute;
  const tabs = home.routes?.map((route) => {
    const keepsParams = !params || (isEmpty(params) && isEmpty(route.params));
    return route.routeName !== tab || keepsParams ? route : { ...route, params };
  });
  return toState([{ ...home, index: homeTabConfigKeys.indexOf(tab), routes: tabs }]);
}

/**
 * Whether the user is already logging in. Any request that fails with a 401 opens the login, which must not interrupt
 * this.
 */
const isLoggingIn = (state: NavigationState) =>
  ['Login', 'LoginInner', 'Register', 'ForgotPwd'].includes(state.routes[state.index].routeName);

function push(state: NavigationState, action: NavigateAction): NavigationState {
  const { routeName, params, key } = action;
  if (routeName === 'HomeNavigator') return showTab(state, 'Home');
  if (isTabRoute(routeName)) return showTab(state, routeName, params);
  if (routeName === 'Login' && isLoggingIn(state)) return state;
  const route: StackRoute = { key, routeName, params };
  const below = state.routes.slice(0, state.index + 1);
  const firstOther = below.findLastIndex((other) => other.routeName !== routeName);
  const copies = below.length - 1 - firstOther;
  const maxBelow = canRepeat(route) ? MAX_SAME_ROUTE - 1 : 0;
  if (copies > maxBelow) below.splice(firstOther + 1, copies - maxBelow);
  return toState([...below, route]);
}

/**
 * Closes the screen with this key, and those above it. Does nothing if it is already closed. On a tab, shows the home
 * tab.
 */
function back(state: NavigationState, key = getCurrentScreen(state).key): NavigationState {
  const current = getCurrentScreen(state);
  if (isTabRoute(current.routeName))
    return current.key === key && current.routeName !== 'Home' ? showTab(state, 'Home') : state;
  const from = state.routes.findIndex((route) => route.key === key);
  if (from > 0) {
    const [closedRoute, ...above] = state.routes.slice(from);
    // Keep a login form that has opened on top of the screen in the meantime.
    const logins = isLoginScreen(closedRoute.routeName)
      ? []
      : above.filter((route) => isLoginScreen(route.routeName));
    return toState([...state.routes.slice(0, from), ...logins]);
  }
  return from === 0 && key !== homeRoute.key ? initialNavigation : state;
}

/**
 * Closes all screens except for the tabs and an open login form. A login form below another screen is finished, so it
 * is closed too.
 */
export function closeScreens({ routes }: NavigationState): NavigationState {
  const home = routes.find(({ routeName }) => routeName === 'HomeNavigator') ?? homeRoute;
  const covered = routes.findLastIndex(({ routeName }) => !isLoginScreen(routeName));
  return toState([home, ...routes.slice(covered + 1)]);
}

/** Changes some params of a screen, if it is still open. */
function updateParams(state: NavigationState, key: string, params: object): NavigationState {
  if (!isRouteOpen(state, key)) return state;
  const merge = <Route extends { key: string; params: object }>(route: Route): Route =>
    route.key === key ? { ...route, params: { ...route.params, ...params } } : route;
  const routes = state.routes.map((route) =>
    merge(route.routes ? { ...route, routes: route.routes.map(merge) } : route),
  );
  return { ...state, routes };
}

/**
 * The rules of navigation. Opening a route twice in a row replaces the first screen; only items and campaign pages may
 * repeat, up to three times. Opening a tab closes all screens above the tabs.
 */
export function routerReducer(state: NavigationState, action: StackChange): NavigationState {
  switch (action.type) {
    case 'Navigation/NAVIGATE':
      return push(state, action);
    case 'Navigation/BACK':
      return back(state, action.key);
    case 'Navigation/RESET':
      return toState(
        action.routes.map((route) => (route.routeName === 'HomeNavigator' ? { ...homeRoute } : route)),
      );
    case 'Navigation/RESTORE':
      return action.stack;
    case 'Navigation/SET_PARAMS':
      return updateParams(state, action.key, action.params);
  }
}
