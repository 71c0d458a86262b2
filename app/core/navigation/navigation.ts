import type { RouteName } from 'app/pages';
import { goBack, type NavigationAction, navigateTo, type ParamsArgument, setParams } from './actions';

/**
 * How a screen moves on: what it asks for after it was closed comes to nothing. The app's own steps, which no screen asks
 * for, are `dispatch(navigateTo(...))`, and `put` in an effect. All take the same road.
 */
export interface Navigation {
  /** Answers whether the action was applied. */
  dispatch: (action: NavigationAction) => Promise<boolean>;
  navigate: <Name extends RouteName>(routeName: Name, ...params: ParamsArgument<Name>) => Promise<boolean>;
  /** Goes back from the screen that holds this object. */
  goBack: () => void;
  /** Changes the parameters of that screen. */
  setParams: (params: object) => void;
}

/** The navigation object of one route; without a key that of the screen on top. */
export function createNavigation(ask: Navigation['dispatch'], routeKey?: string): Navigation {
  const dispatch: Navigation['dispatch'] = (action) => ask({ ...action, from: routeKey });
  return {
    dispatch,
    navigate: (routeName, ...params) => dispatch(navigateTo(routeName, ...params)),
    goBack: () => void dispatch(goBack(routeKey)),
    setParams: (params) => {
      if (routeKey) void dispatch(setParams(routeKey, params));
    },
  };
}
