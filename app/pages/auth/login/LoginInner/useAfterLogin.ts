import { getLoginControl } from 'app/core/globals';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { RouteName } from 'app/pages/index';
import { useLeaveLogin, useReplaceLogin } from '../leaveLogin';

/** Options for what happens after the login. */
export interface AfterLoginOptions {
  /** The screen to open. */
  target?: RouteName;
  /** Params for `target`. If they include a function `loginAfterHandle`, it is called instead of opening a screen. */
  params?: object;
  /** Called after `target` has been opened. */
  successCallBack?: () => void;
  /** Returns to the screen below the login form. */
  operation?: 'goBack';
  nextRoute?: { routeName: RouteName; routeParams?: object };
}

/** Returns a function that opens the screen that the user wanted to see when they had to log in. */
export function useAfterLogin({ target, params, successCallBack, operation, nextRoute }: AfterLoginOptions) {
  const { navigate } = useNavigation();
  const leaveLogin = useLeaveLogin();
  const replaceLogin = useReplaceLogin();
  const { loginAfterHandle, ...targetParams } = (params ?? {}) as { loginAfterHandle?: () => void };

  return () => {
    const control = getLoginControl();
    if (control?.handleLoginButton) {
      control.handleLoginButton();
      leaveLogin();
    } else if (loginAfterHandle) {
      loginAfterHandle();
      leaveLogin();
    } else if (target) {
      void replaceLogin(target, targetParams);
      successCallBack?.();
    } else if (operation === 'goBack') {
      void replaceLogin(undefined, targetParams);
    } else if (nextRoute) {
      void replaceLogin(nextRoute.routeName, nextRoute.routeParams);
    } else {
      void navigate('Home');
    }
  };
}
