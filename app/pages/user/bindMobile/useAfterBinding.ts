import { Popup } from 'app/components/kit/Popup';
import { jumpToLink } from 'app/core/link/jumpToLink';
import { openRoute } from 'app/core/navigation/actions';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { getLoginControl } from 'app/core/valueHolders';
import type { RouteName } from 'app/pages';
import { useLeaveLogin } from '../login/leaveLogin';

export interface BindingAims {
  /** The screen to open when nothing else leads on. */
  target?: RouteName;
  params?: object;
  /** Shows the screen before this one again. */
  operation?: 'goBack';
  activityUrl?: string;
}

/** Leads on from a binding, which is the last step of a login. */
export function useAfterBinding({ target = 'Home', params = {}, operation, activityUrl }: BindingAims) {
  const navigation = useNavigation();
  const leaveLogin = useLeaveLogin();
  return async () => {
    const control = getLoginControl();
    Popup.hide();
    if (operation === 'goBack') return navigation.goBack();
    leaveLogin();
    if (activityUrl) return jumpToLink(activityUrl, navigation);
    return control ? control.handle() : navigation.dispatch(openRoute(target, params));
  };
}
