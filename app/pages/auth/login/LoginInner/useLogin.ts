import { showResetPasswordDialog } from 'app/components/account/showResetPasswordDialog';
import { jumpToLink } from 'app/components/links/jumpToLink';
import { getLoginControl } from 'app/core/globals';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import { useIsMounted } from 'app/core/useIsMounted';
import { useState } from 'react';
import { useLeaveLogin } from '../leaveLogin';
import type { LoginKind, LoginValues } from './loginFields';
import { type AfterLoginOptions, useAfterLogin } from './useAfterLogin';

interface LoginOptions {
  kind: LoginKind;
  isCompany: boolean;
  afterLogin: AfterLoginOptions;
}

/** Logs in with the values of the form, then opens the next screen. */
export function useLogin({ kind, isCompany, afterLogin }: LoginOptions) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const leaveLogin = useLeaveLogin();
  const openNextScreen = useAfterLogin(afterLogin);
  const isMounted = useIsMounted();
  const [captchaFor, setCaptchaFor] = useState<LoginKind>();
  const needsCaptcha = captchaFor === kind;

  /** After a rejected login, the server may require a captcha. */
  const checkNeedsCaptcha = async (userName: string) => {
    const isNeeded = needsCaptcha || (await dispatch({ type: 'user/getNeedCaptcha', payload: { userName } }));
    if (!isNeeded) return;
    await dispatch({ type: 'user/getCaptcha' });
    setCaptchaFor(kind);
  };

  const openActivity = (activityUrl: string) => {
    const control = getLoginControl();
    leaveLogin();
    return control ? control.handle() : jumpToLink(activityUrl, navigation);
  };

  const logIn = async (values: LoginValues) => {
    const user = { ...values, isCompany };
    const outcome = await dispatch({ type: 'user/login', payload: { user, isFastLogin: kind === 'fast' } });
    if (!isMounted()) return undefined;
    switch (outcome.next) {
      case 'done':
        return openNextScreen();
      case 'activity':
        return openActivity(outcome.activityUrl);
      case 'rejected':
        return checkNeedsCaptcha(values.mobile ?? values.loginBy ?? '');
      case 'resigned':
        return showResetPasswordDialog({ user: values, navigation });
      case 'bind': {
        const { target, params = {} } = afterLogin;
        const toVerify = outcome.profile?.o2oMobile || undefined;
        const activityUrl = target ? undefined : outcome.activityUrl;
        return navigation.navigate('OldBindMobile', { target, params, toVerify, activityUrl });
      }
    }
  };

  return { logIn, needsCaptcha };
}
