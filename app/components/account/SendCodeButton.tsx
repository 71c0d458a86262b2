import { PrimaryAlert } from 'app/components/dialog/PrimaryAlert';
import { CodeButton } from 'app/components/form/CodeButton';
import { Toast } from 'app/components/kit/Toast';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { Navigation } from 'app/core/navigation/navigation';
import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import { useDispatch } from 'app/core/store/hooks';
import { RESIGNED } from 'app/records/login';
import {
  type CodePurpose,
  codePurpose,
  isSent,
  type SmsInfo,
  type SmsSendResult,
} from 'app/records/verification';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { problemOf, reasonOf, requestCode } from './requestCode';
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
  mobileAvailableFail?: (answer: SmsSendResult) => void;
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
    const problem = problemOf(info, type);
    if (problem) {
      Toast.info(problem);
      return false;
    }
    if (type === codePurpose.companyRegistration)
      return dispatch({ type: 'user/companyMobileAvailable', payload: { smsInfo: info } });

    const sending = await requestCode(dispatch, info, type);
    if (sending.refusal) {
      if (sending.refusal !== RESIGNED) Toast.info(sending.refusal);
      else if (isFocused()) showResetPasswordDialog({ user: info, navigation });
      return false;
    }
    const { answer } = sending;
    if (!answer || isSent(answer)) {
      Toast.info('验证码获取成功');
      mobileAvailableSuccess?.();
      return true;
    }
    const reason = reasonOf(answer, type);
    if (reason) Toast.info(reason);
    if (type === codePurpose.mobileChange && isFocused()) askToLogIn(answer, navigation);
    mobileAvailableFail?.(answer);
    return false;
  };

  return (
    <CodeButton
      onSend={send}
      isDimmed={isDisabled}
      pause={61}
      waitingText={(secondsLeft) => `${secondsLeft - 1}后重新发送`}
      style={style}
      textStyle={textStyle}
    />
  );
}

/** The number belongs to an account of its own. */
function askToLogIn({ message }: SmsSendResult, navigation: Navigation) {
  if (message === 'is company') askToRegisterCompany(navigation);
  else PrimaryAlert('该账号已注册，可直接登录', () => navigation.navigate('LoginInner'), '直接登录');
}

export const askToRegisterCompany = (navigation: Navigation) =>
  PrimaryAlert('该手机号已关联为企业账号，请使用企业账号注册入口进行注册', () =>
    navigation.navigate('CompanyRegister'),
  );
