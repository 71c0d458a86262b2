import { Popup } from 'app/components/kit/Popup';
import type { Navigation } from 'app/core/navigation/navigation';
import type { RouteName } from 'app/pages';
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
    <LoginGuide
      navigation={navigation}
      target={routeName}
      params={params}
      successCallBack={successCallBack}
      onClose={() => Popup.hide()}
      popUpHide={() => Popup.hide()}
    />,
  );
