import { Popup } from 'app/components/sheet/Popup';
import type { Navigation } from 'app/core/navigation/navigation';
import { isLoginScreen } from 'app/core/navigation/pageRegistry';
import { getCurrentScreen } from 'app/core/navigation/state';
import { useDispatch, useStore } from 'app/core/store/hooks';
import type { RouteName } from 'app/pages';
import { type ComponentProps, useEffect } from 'react';
import { LoginGuide } from './LoginGuide';

interface LoginPopup {
  /** That of the screen which asks for the login. */
  navigation: Navigation;
  /** What opens after the login. */
  routeName?: RouteName;
  params?: object;
  /** Runs after a login that led to `routeName`. */
  successCallBack?: () => void;
}

/** Offers a login over the current screen; afterwards the asked-for screen opens. */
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

/** However it is closed: whoever hasn't gone on to log in stays a guest. */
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
