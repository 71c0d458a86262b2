import { goBack, openRoute, setParams } from 'app/core/navigation/actions';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { isLoginScreen } from 'app/core/navigation/pageRegistry';
import { getCurrentScreen } from 'app/core/navigation/state';
import { useAppState, useLoading } from 'app/core/store/hooks';
import type { RootState } from 'app/models/index';
import type { RouteName } from 'app/pages/index';
import { useEffect, useRef } from 'react';
import { useStore } from 'react-redux';

/** Returns a function that closes all login screens and returns the screen below them. */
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
 * Returns a function that closes all login screens, then opens the given screen. If no name is given, or if that screen
 * is the one below the login, it stays open and only gets the params, which reloads its initial data.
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

/** Gives the login form time to open the next screen itself. */
const LEAVE_MS = 160;

/**
 * Closes a login screen once the user is logged in, even if another screen or a late response has logged them in. A
 * login screen that was opened while the user was already logged in was opened on purpose, so it closes only when the
 * user returns to it from another screen.
 */
export function useCloseWhenLoggedIn(routeKey: string) {
  const { goBack: leave } = useNavigation();
  const isCurrent = useAppState(({ router }) => router.currentRouteKey === routeKey);
  const isLogin = useAppState(({ user }) => user.isLogin);
  const isBusy = useLoading('user/login');
  const wasOpenedOnPurpose = useRef(isLogin);
  useEffect(() => {
    if (!isCurrent) wasOpenedOnPurpose.current = false;
    if (!isCurrent || !isLogin || isBusy || wasOpenedOnPurpose.current) return;
    const timer = setTimeout(leave, LEAVE_MS);
    return () => clearTimeout(timer);
  }, [isCurrent, isLogin, isBusy, leave]);
}
