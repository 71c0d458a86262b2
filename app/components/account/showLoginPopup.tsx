import { Popup } from 'app/components/sheet/Popup';
import type { Navigation } from 'app/core/navigation/navigation';
import { isLoginScreen } from 'app/core/navigation/pageRegistry';
import { getCurrentScreen } from 'app/core/navigation/state';
import { useDispatch, useStore } from 'app/core/store/hooks';
import type { RouteName } from 'app/pages';
import { type ComponentProps, useEffect } from 'react';
import { LoginGuide } from './LoginGuide';

interface LoginPopup {
  /** The navigation of the current screen. */
  navigation: Navigation;
  /** The screen to open after the login. */
  routeName?: RouteName;
  params?: object;
  /** Called after the login, once `routeName` has been opened. */
  successCallBack?: () => void;
}

/** Asks the user to log in, in a sheet over the current screen. After the login, opens `routeName`. */
export const showLoginPopup = ({ navigation, routeName, params, successCallBack }: LoginPopup) =>
  Popup.show(
    <LoginSheet
      navigation={navigation}
      target={routeName}
      params={params}
      successCallBack={successCallBack}
      onClose={() => Popup.hide()}
      popUpHide={() => Popup.hide()}
    />,
  );

/** When the sheet closes, the user continues as a guest, unless they have opened a login screen from it. */
function LoginSheet(props: ComponentProps<typeof LoginGuide>) {
  const dispatch = useDispatch();
  const { getState } = useStore();
  useEffect(
    () => () => {
      const { routeName } = getCurrentScreen(getState().router);
      if (!isLoginScreen(routeName)) dispatch({ type: 'user/continueAsGuest' });
    },
    [dispatch, getState],
  );
  return <LoginGuide {...props} />;
}
