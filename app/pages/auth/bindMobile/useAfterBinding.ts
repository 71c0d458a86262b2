import { jumpToLink } from 'app/components/links/jumpToLink';
import { Popup } from 'app/components/sheet/Popup';
import { getLoginControl } from 'app/core/globals';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { RouteName } from 'app/pages/index';
import { useLeaveLogin, useReplaceLogin } from '../login/leaveLogin';

export interface AfterBindingOptions {
  /** The screen to open if none of the other options applies. */
  target?: RouteName;
  params?: object;
  /** Returns to the previous screen. */
  operation?: 'goBack';
  /** A page from the response to the login. It opens instead of `target`. */
  activityUrl?: string;
}

/** Returns a function that continues after the mobile number has been bound, which is the last step of a login. */
export function useAfterBinding({
  target = 'Home',
  params = {},
  operation,
  activityUrl,
}: AfterBindingOptions) {
  const navigation = useNavigation();
  const leaveLogin = useLeaveLogin();
  const replaceLogin = useReplaceLogin();
  return async () => {
    const control = getLoginControl();
    Popup.hide();
    if (operation === 'goBack') return navigation.goBack();
    if (!activityUrl && !control) return replaceLogin(target, params);
    leaveLogin();
    return activityUrl ? jumpToLink(activityUrl, navigation) : control?.handle();
  };
}
