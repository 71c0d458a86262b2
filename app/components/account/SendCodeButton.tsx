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
  /** What the code is for. */
  type: CodePurpose;
  /** Reads what the form knows at the moment of a press. */
  smsInfo: () => SmsInfo;
  /** Only looks so: a press still tells what is missing. */
  isDisabled?: boolean;
  /** The form's own check before anything else; false stops the press. */
  valiBeforeFn?: () => boolean;
  mobileAvailableSuccess?: () => void;
  /** Called when the server sent no code. */
  mobileAvailableFail?: (response: SmsSendResult) => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** "发送验证码": has a code sent and says why when none comes. */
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
  // The user may have left the form before the response arrives: then no dialog opens.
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

    const sending = await requestVerificationCode(dispatch, info, type);
    if (sending.error) {
      if (sending.error !== RESIGNED_MESSAGE) Toast.info(sending.error);
      else if (isFocused()) showResetPasswordDialog({ user: info, navigation });
      return false;
    }
    const { response } = sending;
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

/** The number belongs to an account of its own. */
function promptToLogIn({ message }: SmsSendResult, navigation: Navigation) {
  if (message === 'is company') promptToRegisterCompany(navigation);
  else PrimaryAlert('该账号已注册，可直接登录', () => navigation.navigate('LoginInner'), '直接登录');
}

export const promptToRegisterCompany = (navigation: Navigation) =>
  PrimaryAlert('该手机号已关联为企业账号，请使用企业账号注册入口进行注册', () =>
    navigation.navigate('CompanyRegister'),
  );
