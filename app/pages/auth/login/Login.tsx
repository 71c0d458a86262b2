import { LoginGuide } from 'app/components/account/LoginGuide';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useCloseWhenLoggedIn } from './leaveLogin';

export interface Params {
  /** Returns to the previous screen after the login. */
  operation?: 'goBack';
  /** The account whose password was just reset. */
  account?: string;
}

export default function Login({ navigation, params: { operation }, routeKey }: ScreenProps<Params>) {
  useCloseWhenLoggedIn(routeKey);
  return <LoginGuide navigation={navigation} operation={operation} onClose={navigation.goBack} />;
}
