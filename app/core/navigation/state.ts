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
  /** `HomeNavigator` alone holds the tabs and the position of the active one. */
  index?: number;
  routes?: TabRoute[];
}

/** The stack of screens, bottom first. */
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

export const isTabKey = (name: RouteName): name is TabRouteName =>
  (homeTabConfigKeys as readonly string[]).includes(name);

/** Whether a screen of the stack or a tab has the key. */
export const isRouteOpen = ({ routes }: NavigationState, routeKey: string): boolean =>
  routes.some((route) => [route, ...(route.routes ?? [])].some(({ key }) => key === routeKey));

/** Whether the route is on top, or the active tab on top. What belongs to no route is always seen. */
export const isRouteSeen = (state: NavigationState, routeKey: string): boolean =>
  ['', state.routes[state.index].key, getCurrentScreen(state).key].includes(routeKey);

/** The deepest active route: the screen that people look at. */
export function getCurrentScreen(state: NavigationState): StackRoute | TabRoute {
  const top = state.routes[state.index];
  return top.routes?.[top.index ?? 0] ?? top;
}
