import { isWeb } from 'app/core/edition';
import type { ParamsOf, RouteName, StackRouteName } from 'app/pages';
import type { NavigationState } from './state';

type Target<Name extends RouteName> = { [N in Name]: { routeName: N; params: ParamsOf<N> } }[Name];

/** Makes the params optional if the screen requires none. */
export type ParamsArgument<Name extends RouteName> =
  Record<never, never> extends ParamsOf<Name> ? [params?: ParamsOf<Name>] : [params: ParamsOf<Name>];

interface FromScreen {
  /** Key of the screen that dispatches the action. If that screen has been closed, the action is ignored. */
  from?: string;
}
export interface NavigateAction extends FromScreen {
  type: 'Navigation/NAVIGATE';
  routeName: RouteName;
  params: object;
  key: string;
}
export interface BackAction extends FromScreen {
  type: 'Navigation/BACK';
  /** The route to go back from. Default: the top one. */
  key?: string;
}
export interface ResetAction extends FromScreen {
  type: 'Navigation/RESET';
  routes: { key: string; routeName: StackRouteName; params: object }[];
}
export interface SetParamsAction extends FromScreen {
  type: 'Navigation/SET_PARAMS';
  key: string;
  params: object;
}
export type NavigationAction = NavigateAction | BackAction | ResetAction | SetParamsAction;

/** Restores an earlier stack. Dispatched only when the user moves through the browser's history. */
export interface RestoreAction {
  type: 'Navigation/RESTORE';
  stack: NavigationState;
}
/** All actions that change the stack of open screens. */
export type StackChange = NavigationAction | RestoreAction;

/**
 * The number in the newest route key. On the web it starts at the current time, because the browser's history may
 * contain keys from before a reload.
 */
let lastKey = isWeb ? Date.now() : 0;
const nextKey = () => {
  lastKey += 1;
  return `route-${lastKey}`;
};

/**
 * Like `navigateTo`, but for a route name that is known only at run time, for example from a link. The params aren't
 * type-checked.
 */
export const openRoute = (routeName: RouteName, params: object): NavigateAction => ({
  type: 'Navigation/NAVIGATE',
  routeName,
  params,
  key: nextKey(),
});

export const navigateTo = <Name extends RouteName>(
  routeName: Name,
  ...[params]: ParamsArgument<Name>
): NavigateAction => openRoute(routeName, params ?? {});

export const goBack = (key?: string): BackAction => ({ type: 'Navigation/BACK', key });

/** Replaces the whole stack with these screens. The last one is on top. */
export const resetTo = (...targets: Target<StackRouteName>[]): ResetAction => ({
  type: 'Navigation/RESET',
  routes: targets.map((target) => ({ ...target, key: nextKey() })),
});

export const restoreStack = (stack: NavigationState): RestoreAction => ({
  type: 'Navigation/RESTORE',
  stack,
});

export const setParams = (key: string, params: object): SetParamsAction => ({
  type: 'Navigation/SET_PARAMS',
  key,
  params,
});
