import { goBack, openRoute, setParams } from 'app/core/navigation/actions';
import { isLoginScreen } from 'app/core/navigation/loginRoutes';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { getCurrentScreen } from 'app/core/navigation/state';
import { useAppState } from 'app/core/store/hooks';
import type { RootState } from 'app/models';
import type { RouteName } from 'app/pages';
import { useEffect, useRef } from 'react';
import { useStore } from 'react-redux';

/** Takes all screens of the login off the stack and answers the one that lay under them. */
export function useLeaveLogin() {
  const { dispatch } = useNavigation();
  const store = useStore<RootState>();
  return () => {
    const { routes } = store.getState().router;
    const first = routes.findLastIndex(({ routeName }) => !isLoginScreen(routeName)) + 1;
    if (routes[first]) void dispatch(goBack(routes[first].key));
    return getCurrentScreen(store.getState().router);
  };
}

/**
 * Leaves the login for a screen, or for the one under it. That one stays as it was left; with its parameters it gets its
 * first data anew.
 */
export function useLeaveLoginFor() {
  const { dispatch } = useNavigation();
  const leaveLogin = useLeaveLogin();
  return (routeName?: RouteName, params: object = {}) => {
    const below = leaveLogin();
    const isThere = routeName === undefined || routeName === below.routeName;
    return dispatch(isThere ? setParams(below.key, params) : openRoute(routeName, params));
  };
}

/** A login screen that comes back into sight after a login above it has nothing left to do. */
export function useLeaveAfterLogin(routeKey: string) {
  const { goBack: leave } = useNavigation();
  const isCurrent = useAppState(({ router }) => router.currentRouteKey === routeKey);
  const isLogin = useAppState(({ user }) => user.isLogin);
  const wasCovered = useRef(false);
  useEffect(() => {
    if (isCurrent && wasCovered.current && isLogin) leave();
    wasCovered.current = !isCurrent;
  }, [isCurrent, isLogin, leave]);
}
