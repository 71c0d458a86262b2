import type { RouteName } from 'app/pages';
import { goBack, type NavigationAction, navigateTo, type ParamsArgument, setParams } from './actions';

/** How a screen moves on. Every way leads through the login gate and the entry loading. */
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
export const createNavigation = (dispatch: Navigation['dispatch'], routeKey?: string): Navigation => ({
  dispatch,
  navigate: (routeName, ...params) => dispatch(navigateTo(routeName, ...params)),
  goBack: () => void dispatch(goBack(routeKey)),
  setParams: (params) => {
    if (routeKey) void dispatch(setParams(routeKey, params));
  },
});
