import { accountFormStyles } from 'app/components/account/accountFormStyles';
import { SendCodeButton } from 'app/components/account/SendCodeButton';
import { CaptchaImage } from 'app/components/form/CaptchaImage';
import type { FormState } from 'app/components/form/FormState';
import { inputStyles } from 'app/components/form/inputStyles';
import { LabeledFieldInput } from 'app/components/form/LabeledFieldInput';
import { required } from 'app/components/form/rules';
import { StaticText } from 'app/components/form/StaticText';
import { Button } from 'app/components/kit/Button';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { codePurpose } from 'app/domain/verification';
import { View } from 'react-native';

/** Input of the form: the text in the captcha image, and the code in the SMS. */
export interface VerificationValues {
  captcha: string;
  code: string;
}

interface VerificationFormProps {
  form: FormState<VerificationValues>;
  /** The phone number of the account, which gets the SMS. */
  mobile: string;
  onVerified: () => unknown;
}

/** Checks the user's identity by an SMS code before the card codes are shown. */
export function VerificationForm({ form, mobile, onVerified }: VerificationFormProps) {
  const dispatch = useDispatch();
  const imgCode = useAppState(({ user }) => user.imgCode);
  const verify = async () => {
    const { code } = form.getFieldsValue();
    if (!form.validateFields(['code'])) return;
    await dispatch({ type: 'cardpass/extractVerifySms', payload: { code } });
    await onVerified();
  };
  const fieldProps = { showRequiredFlag: false, labelStyle: styles.label, inputStyle: styles.input };
  return (
    <>
      <Text numberOfLines={0} style={styles.notice}>
        为了您的账号安全，查看卡密前需要验证您的账号所绑定的手机号。
      </Text>
      <View style={styles.rows}>
        <View style={inputStyles.inputWrap}>
          <Text style={[inputStyles.inputLabel, styles.label]}>手机号</Text>
          <StaticText value={mobile} style={[inputStyles.input, styles.input]} />
        </View>
        <LabeledFieldInput
          {...fieldProps}
          form={form}
          id="captcha"
          rules={[required('请输入图片验证码')]}
          placeholder="请输入图片验证码"
          extra={
            <CaptchaImage
              imgCode={imgCode}
              getCaptcha={() => dispatch({ type: 'cardpass/getCaptcha' })}
              style={accountFormStyles.captcha}
            />
          }
        >
          图片验证
        </LabeledFieldInput>
        <LabeledFieldInput
          {...fieldProps}
          form={form}
          id="code"
          rules={[required('请输入验证码')]}
          placeholder="请输入验证码"
          keyboardType="numeric"
          autoComplete="one-time-code"
          extra={
            <SendCodeButton
              type={codePurpose.cardCodes}
              smsInfo={() => ({ mobile, captcha: form.getFieldValue('captcha') })}
              valiBeforeFn={() => form.validateFields(['captcha'])}
            />
          }
        >
          验证码
        </LabeledFieldInput>
      </View>
      <Button type="primary" style={styles.button} onClick={verify}>
        下一步
      </Button>
    </>
  );
}

const styles = createStyles({
  notice: { ...font.warning, margin: space.md },
  rows: { backgroundColor: colors.white },
  label: { width: 72 },
  input: { textAlign: 'left' },
  button: { marginVertical: space.xl, marginHorizontal: space.md },
});
