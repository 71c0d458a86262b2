import { goBack, openRoute, setParams } from 'app/core/navigation/actions';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { isLoginScreen } from 'app/core/navigation/pageRegistry';
import { getCurrentScreen } from 'app/core/navigation/state';
import { useAppState, useLoading } from 'app/core/store/hooks';
import type { RootState } from 'app/models/index';
import type { RouteName } from 'app/pages/index';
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
export function useReplaceLogin() {
  const { dispatch } = useNavigation();
  const leaveLogin = useLeaveLogin();
  return (routeName?: RouteName, params: object = {}) => {
    const below = leaveLogin();
    const isBelow = routeName === undefined || routeName === below.routeName;
    return dispatch(isBelow ? setParams(below.key, params) : openRoute(routeName, params));
  };
}

/** The login itself leads on sooner. */
const LEAVE_MS = 160;

/**
 * Takes a login screen away that stands before somebody who is logged in, however that came. One that was opened for
 * them on purpose goes only once another screen has covered it.
 */
export function useCloseWhenLoggedIn(routeKey: string) {
  const { goBack: leave } = useNavigation();
  const isCurrent = useAppState(({ router }) => router.currentRouteKey === routeKey);
  const isLogin = useAppState(({ user }) => user.isLogin);
  const isBusy = useLoading('user/login');
  const isWanted = useRef(isLogin);
  useEffect(() => {
    if (!isCurrent) isWanted.current = false;
    if (!isCurrent || !isLogin || isBusy || isWanted.current) return;
    const timer = setTimeout(leave, LEAVE_MS);
    return () => clearTimeout(timer);
  }, [isCurrent, isLogin, isBusy, leave]);
}
