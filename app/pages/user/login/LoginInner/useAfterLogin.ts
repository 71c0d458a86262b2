import { openRoute, setParams } from 'app/core/navigation/actions';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { getLoginControl } from 'app/core/valueHolders';
import type { RouteName } from 'app/pages';
import { useLeaveLogin } from '../leaveLogin';

/** What a login is for. */
export interface LoginAims {
  /** The screen to open afterwards. */
  target?: RouteName;
  /** Its parameters. A function `loginAfterHandle` among them is called in place of opening it. */
  params?: object;
  /** Runs after the target has opened. */
  successCallBack?: () => void;
  /** Shows the screen under the login again. */
  operation?: 'goBack';
  nextRoute?: { routeName: RouteName; routeParams?: object };
}

/** Leads a person who has just logged in to where they wanted to go. */
export function useAfterLogin({ target, params, successCallBack, operation, nextRoute }: LoginAims) {
  const { dispatch, navigate } = useNavigation();
  const leaveLogin = useLeaveLogin();
  const { loginAfterHandle, ...targetParams } = (params ?? {}) as { loginAfterHandle?: () => void };

  /** The screen under the login stays as it was left; with its parameters it gets its first data anew. */
  const show = (routeName: RouteName | undefined, routeParams: object) => {
    const { key, routeName: shown } = leaveLogin();
    const isThere = routeName === undefined || routeName === shown;
    void dispatch(isThere ? setParams(key, routeParams) : openRoute(routeName, routeParams));
  };

  return () => {
    const control = getLoginControl();
    if (control?.handleLoginButton) {
      control.handleLoginButton();
      leaveLogin();
    } else if (loginAfterHandle) {
      loginAfterHandle();
      leaveLogin();
    } else if (target) {
      show(target, { ...targetParams, isLogin: true });
      successCallBack?.();
    } else if (operation === 'goBack') {
      show(undefined, targetParams);
    } else if (nextRoute) {
      show(nextRoute.routeName, nextRoute.routeParams ?? {});
    } else {
      void navigate('Home');
    }
  };
}
