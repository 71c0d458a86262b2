import { isWeb } from 'app/core/edition';
import type { ParamsOf, RouteName, StackRouteName } from 'app/pages';
import type { NavigationState } from './state';

type Target<Name extends RouteName> = { [N in Name]: { routeName: N; params: ParamsOf<N> } }[Name];

/** Route parameters may be left out where the screen needs none. */
export type ParamsArgument<Name extends RouteName> =
  Record<never, never> extends ParamsOf<Name> ? [params?: ParamsOf<Name>] : [params: ParamsOf<Name>];

interface Asked {
  /** The key of the screen that asks; when that is gone, nothing happens any more. */
  from?: string;
}
export interface NavigateAction extends Asked {
  type: 'Navigation/NAVIGATE';
  routeName: RouteName;
  params: object;
  key: string;
}
export interface BackAction extends Asked {
  type: 'Navigation/BACK';
  /** Goes back from this route; without it from the top one. */
  key?: string;
}
export interface ResetAction extends Asked {
  type: 'Navigation/RESET';
  routes: { key: string; routeName: StackRouteName; params: object }[];
}
export interface SetParamsAction extends Asked {
  type: 'Navigation/SET_PARAMS';
  key: string;
  params: object;
}
export type NavigationAction = NavigateAction | BackAction | ResetAction | SetParamsAction;

/** Shows a stack as it once was. No screen asks for it: it follows a browser's history. */
export interface RestoreAction {
  type: 'Navigation/RESTORE';
  stack: NavigationState;
}
/** Whatever changes the stack. */
export type StackChange = NavigationAction | RestoreAction;

/** A browser remembers the keys from before the page was loaded. */
let lastKey = isWeb ? Date.now() : 0;
const nextKey = () => {
  lastKey += 1;
  return `route-${lastKey}`;
};

/** For a route that is known at run time only, as a link's; otherwise `navigateTo` checks the parameters. */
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

/** Replaces the whole stack; the last of the targets is shown. */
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
