import { useNavigation } from 'app/core/navigation/NavigationContext';
import { getLoginControl } from 'app/core/valueHolders';
import type { RouteName } from 'app/pages/index';
import { useLeaveLogin, useReplaceLogin } from '../leaveLogin';

/** What a login is for. */
export interface AfterLoginOptions {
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
export function useAfterLogin({ target, params, successCallBack, operation, nextRoute }: AfterLoginOptions) {
  const { navigate } = useNavigation();
  const leaveLogin = useLeaveLogin();
  const leaveFor = useReplaceLogin();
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
      void leaveFor(target, targetParams);
      successCallBack?.();
    } else if (operation === 'goBack') {
      void leaveFor(undefined, targetParams);
    } else if (nextRoute) {
      void leaveFor(nextRoute.routeName, nextRoute.routeParams);
    } else {
      void navigate('Home');
    }
  };
}
