import type { RouteName } from 'app/pages';
import { goBack, type NavigationAction, navigateTo, type ParamsArgument, setParams } from './actions';

/**
 * The `navigation` object of a screen. Late responses can't navigate with it: it does nothing after the screen has been
 * closed, and while another screen covers it, only a tap can open a screen.
 *
 * To navigate independently of a screen, use `dispatch(navigateTo(...))`, or `put` in an effect.
 */
export interface Navigation {
  /** Resolves to whether the action was applied. */
  dispatch: (action: NavigationAction) => Promise<boolean>;
  navigate: <Name extends RouteName>(routeName: Name, ...params: ParamsArgument<Name>) => Promise<boolean>;
  /** Goes back from the screen that this object belongs to. */
  goBack: () => void;
  /** Changes the params of that screen. */
  setParams: (params: object) => void;
}

/** Creates the `navigation` object of a route. By default it belongs to the top screen. */
export function createNavigation(dispatchAction: Navigation['dispatch'], routeKey?: string): Navigation {
  const dispatch: Navigation['dispatch'] = (action) => dispatchAction({ ...action, from: routeKey });
  return {
    dispatch,
    navigate: (routeName, ...params) => dispatch(navigateTo(routeName, ...params)),
    goBack: () => void dispatch(goBack(routeKey)),
    setParams: (params) => {
      if (routeKey) void dispatch(setParams(routeKey, params));
    },
  };
}
