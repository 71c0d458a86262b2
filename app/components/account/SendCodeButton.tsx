import { PrimaryAlert } from 'app/components/dialog/PrimaryAlert';
import { VerificationCodeButton } from 'app/components/form/VerificationCodeButton';
import { Toast } from 'app/components/overlay/Toast';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { Navigation } from 'app/core/navigation/navigation';
import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import { useDispatch } from 'app/core/store/hooks';
import { RESIGNED_MESSAGE } from 'app/domain/login';
import {
  type CodePurpose,
  codePurpose,
  isCodeSent,
  type SmsInfo,
  type SmsSendResult,
} from 'app/domain/verification';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { getSendFailureReason, requestVerificationCode, validateSmsInfo } from './requestVerificationCode';
import { showResetPasswordDialog } from './showResetPasswordDialog';

export interface SendCodeButtonProps {
  /** The purpose of the code, such as registration. It determines what is checked and which endpoint sends the code. */
  type: CodePurpose;
  /** Returns the current values of the form. Called when the user presses the button. */
  smsInfo: () => SmsInfo;
  /** Only makes the button look disabled. Pressing it still shows what is missing. */
  isDisabled?: boolean;
  /** An additional check of the form. Return false to send no code. */
  valiBeforeFn?: () => boolean;
  mobileAvailableSuccess?: () => void;
  /** Called if the server hasn't sent a code. */
  mobileAvailableFail?: (response: SmsSendResult) => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** The button "发送验证码", which sends a verification code. Shows the reason if the server doesn't send one. */
export function SendCodeButton({
  type,
  smsInfo,
  isDisabled,
  valiBeforeFn,
  mobileAvailableSuccess,
  mobileAvailableFail,
  style,
  textStyle,
}: SendCodeButtonProps) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  // Don't open a dialog if the user has left the form before the response arrives.
  const isFocused = useGetIsFocused();

  const send = async (): Promise<boolean> => {
    if (valiBeforeFn?.() === false) return false;
    const info = smsInfo();
    const problem = validateSmsInfo(info, type);
    if (problem) {
      Toast.info(problem);
      return false;
    }
    if (type === codePurpose.companyRegistration)
      return dispatch({ type: 'user/companyMobileAvailable', payload: { smsInfo: info } });

    const result = await requestVerificationCode(dispatch, info, type);
    if (result.error) {
      if (result.error !== RESIGNED_MESSAGE) Toast.info(result.error);
      else if (isFocused()) showResetPasswordDialog({ user: info, navigation });
      return false;
    }
    const { response } = result;
    if (!response || isCodeSent(response)) {
      Toast.info('验证码获取成功');
      mobileAvailableSuccess?.();
      return true;
    }
    const reason = getSendFailureReason(response, type);
    if (reason) Toast.info(reason);
    if (type === codePurpose.mobileChange && isFocused()) promptToLogIn(response, navigation);
    mobileAvailableFail?.(response);
    return false;
  };

  return (
    <VerificationCodeButton
      onSend={send}
      isDimmed={isDisabled}
      cooldownSeconds={61}
      cooldownText={(secondsLeft) => `${secondsLeft - 1}后重新发送`}
      style={style}
      textStyle={textStyle}
    />
  );
}

/**
 * Suggests logging in with the account that the new phone number belongs to, or registering as a company if it is a
 * company's number.
 */
function promptToLogIn({ message }: SmsSendResult, navigation: Navigation) {
  if (message === 'is company') promptToRegisterCompany(navigation);
  else PrimaryAlert('该账号已注册，可直接登录', () => navigation.navigate('LoginInner'), '直接登录');
}

export const promptToRegisterCompany = (navigation: Navigation) =>
  PrimaryAlert('该手机号已关联为企业账号，请使用企业账号注册入口进行注册', () =>
    navigation.navigate('CompanyRegister'),
  );
