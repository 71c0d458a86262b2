import { AntdForm } from 'app/components/form/antd/AntdForm';
import { AntdFormControl } from 'app/components/form/antd/AntdFormControl';
import { AntdFormItem } from 'app/components/form/antd/AntdFormItem';
import { AntdFormValidator as is } from 'app/components/form/antd/AntdFormValidator';
import { type CaptchaHandle, CaptchaImageContainer } from 'app/components/form/CaptchaImageContainer';
import { useFieldValue } from 'app/components/form/useForm';
import { VerificationCodeButton } from 'app/components/form/VerificationCodeButton';
import { AntdButton } from 'app/components/kit/AntdButton';
import { Toast } from 'app/components/overlay/Toast';
import { createStyles } from 'app/components/style/createStyles';
import { checkSMSCaptcha, sendSMSCaptcha } from 'app/services/walletAccount';
import { useRef, useState } from 'react';
import { walletStyles } from '../walletStyles';

const createControl = (phoneNumber: string) =>
  new AntdFormControl({
    formData: { phoneNumber, imageCode: '', smsCode: '' },
    rules: {
      phoneNumber: [is.required('绑定手机号不可为空')],
      imageCode: [is.required('图片验证码不可为空'), is.stringRange(4, 4, '请输入4位图片验证码')],
      smsCode: [is.required('短信验证码不可为空'), is.stringRange(6, 6, '请输入6位短信验证码')],
    },
    labelWidth: 80,
    disableRequiredSign: true,
  });

interface CodeStepProps {
  mobile: string;
  /** Called after the server has accepted the SMS code. */
  onNext: () => void;
}

/** Verifies with an SMS code that the user has the phone with the account's mobile number. */
export function CodeStep({ mobile, onNext }: CodeStepProps) {
  const [control] = useState(() => createControl(mobile));
  const captchaImage = useRef<CaptchaHandle>(null);
  const hasImageCode = !!useFieldValue(control, 'imageCode');
  const hasSmsCode = !!useFieldValue(control, 'smsCode');

  const refreshImage = () => void captchaImage.current?.refreshCaptcha().catch(() => {});
  const sendCode = async () => {
    if (!control.validateFields(['imageCode'])) return false;
    try {
      const { message } = await sendSMSCaptcha(control.formData.imageCode);
      Toast.info(message || '短信验证码发送成功');
      if (message) refreshImage();
      return !message;
    } catch (error) {
      refreshImage();
      throw error;
    }
  };
  const check = () =>
    control.submit(async ({ smsCode }) => {
      await checkSMSCaptcha(smsCode);
      Toast.info('验证通过');
      onNext();
    });

  return (
    <>
      <AntdForm>
        <AntdFormItem control={control} name="phoneNumber" label="绑定手机号" disabled />
        <AntdFormItem
          control={control}
          name="imageCode"
          label="图片验证码"
          placeholder="请输入图片验证码"
          renderInnerRight={() => <CaptchaImageContainer ref={captchaImage} style={styles.image} />}
        />
        <AntdFormItem
          control={control}
          name="smsCode"
          label="短信验证码"
          placeholder="请输入短信验证码"
          inputKeyboardType="number-pad"
          renderInnerRight={() => <VerificationCodeButton disabled={!hasImageCode} onSend={sendCode} />}
        />
      </AntdForm>
      <AntdButton
        title="下一步"
        disabled={!hasImageCode || !hasSmsCode}
        wrapperStyle={walletStyles.button}
        onPress={check}
      />
    </>
  );
}

const styles = createStyles({ image: { marginRight: 0 } });
