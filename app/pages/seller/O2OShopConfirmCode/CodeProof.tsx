import { CodeButton } from 'app/components/form/CodeButton';
import { required } from 'app/components/form/rules';
import { useForm } from 'app/components/form/useForm';
import { Toast } from 'app/components/kit/Toast';
import { checkSmsCode, sendSmsCodeAgain } from 'app/services/bankProof';
import { ProofForm, type ProofValues } from './ProofForm';
import { PROVEN, type Proof } from './useProof';

const rules = [required('请输入验证码'), { pattern: /^\s*\S{6}\s*$/, message: '请输入6位短信验证码' }];

/** The owner of a card types the code that came to the number that the bank knows. The first one is already sent. */
export function CodeProof({ submitOnce, onProven, onRefused }: Proof) {
  const form = useForm<ProofValues>();
  const check = async (code: string) => {
    const answer = await submitOnce(() => checkSmsCode(code));
    return Number(answer?.code) === PROVEN ? onProven() : onRefused(answer?.message);
  };
  const send = async () => {
    await sendSmsCodeAgain();
    Toast.info('重新获取验证码成功');
    return true;
  };
  return (
    <ProofForm
      form={form}
      notice="请输入中金支付有限公司向您在银行预留手机号发送的短信验证码。"
      label="短信验证码"
      placeholder="请输入验证码"
      rules={rules}
      button={<CodeButton onSend={send} waitingText={(secondsLeft) => `${secondsLeft}后重新发送`} />}
      onSubmit={check}
    />
  );
}
