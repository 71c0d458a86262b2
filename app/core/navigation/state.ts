import type { RouteName, StackRouteName, TabRouteName } from 'app/pages';

export interface TabRoute {
  key: string;
  routeName: TabRouteName;
  params: object;
}

export interface StackRoute {
  key: string;
  routeName: StackRouteName;
  params: object;
  /** Index of the active tab. Only `HomeNavigator` has tabs. */
  index?: number;
  /** The tabs. */
  routes?: TabRoute[];
}

/** The stack of open screens, bottom first. */
export interface NavigationState {
  index: number;
  routes: StackRoute[];
}

export const homeTabConfigKeys = [
  'Home',
  'Category',
  'WorldCup',
  'Cart',
  'Me',
] as const satisfies TabRouteName[];

export const isTabRoute = (name: RouteName): name is TabRouteName =>
  (homeTabConfigKeys as readonly string[]).includes(name);

/** Whether a screen or a tab with this key is open. */
export const isRouteOpen = ({ routes }: NavigationState, routeKey: string): boolean =>
  routes.some((route) => [route, ...(route.routes ?? [])].some(({ key }) => key === routeKey));

/**
 * Whether the route is on top, as a screen or as the active tab. Components outside any route have the key '' and
 * always count as visible.
 */
export const isRouteVisible = (state: NavigationState, routeKey: string): boolean =>
  ['', state.routes[state.index].key, getCurrentScreen(state).key].includes(routeKey);

/** The screen that the user sees: the top one, or its active tab. */
export function getCurrentScreen(state: NavigationState): StackRoute | TabRoute {
  const top = state.routes[state.index];
  return top.routes?.[top.index ?? 0] ?? top;
}
