import { jumpToLink } from 'app/components/links/jumpToLink';
import { Popup } from 'app/components/sheet/Popup';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { getLoginControl } from 'app/core/valueHolders';
import type { RouteName } from 'app/pages/index';
import { useLeaveLogin, useReplaceLogin } from '../login/leaveLogin';

export interface AfterBindingOptions {
  /** The screen to open when nothing else leads on. */
  target?: RouteName;
  params?: object;
  /** Shows the screen before this one again. */
  operation?: 'goBack';
  activityUrl?: string;
}

/** Leads on from a binding, which is the last step of a login. */
export function useAfterBinding({
  target = 'Home',
  params = {},
  operation,
  activityUrl,
}: AfterBindingOptions) {
  const navigation = useNavigation();
  const leaveLogin = useLeaveLogin();
  const leaveFor = useReplaceLogin();
  return async () => {
    const control = getLoginControl();
    Popup.hide();
    if (operation === 'goBack') return navigation.goBack();
    if (!activityUrl && !control) return leaveFor(target, params);
    leaveLogin();
    return activityUrl ? jumpToLink(activityUrl, navigation) : control?.handle();
  };
}
