import { required } from 'app/components/form/rules';
import { useForm } from 'app/components/form/useForm';
import { VerificationCodeButton } from 'app/components/form/VerificationCodeButton';
import { Toast } from 'app/components/overlay/Toast';
import { checkSmsCode, resendSmsCode } from 'app/services/bankVerification';
import { AccountVerificationForm, type AccountVerificationValues } from './AccountVerificationForm';
import { type AccountVerification, VERIFIED } from './useAccountVerification';

const rules = [required('请输入验证码'), { pattern: /^\s*\S{6}\s*$/, message: '请输入6位短信验证码' }];

/**
 * Verifies a personal account: the user enters the SMS code sent to the phone number that the bank knows. The first
 * code has already been sent.
 */
export function CodeVerification({ submitOnce, onVerified, onRejected }: AccountVerification) {
  const form = useForm<AccountVerificationValues>();
  const check = async (code: string) => {
    const response = await submitOnce(() => checkSmsCode(code));
    return Number(response?.code) === VERIFIED ? onVerified() : onRejected(response?.message);
  };
  const send = async () => {
    await resendSmsCode();
    Toast.info('重新获取验证码成功');
    return true;
  };
  return (
    <AccountVerificationForm
      form={form}
      notice="请输入中金支付有限公司向您在银行预留手机号发送的短信验证码。"
      label="短信验证码"
      placeholder="请输入验证码"
      rules={rules}
      button={
        <VerificationCodeButton onSend={send} cooldownText={(secondsLeft) => `${secondsLeft}后重新发送`} />
      }
      onSubmit={check}
    />
  );
}
