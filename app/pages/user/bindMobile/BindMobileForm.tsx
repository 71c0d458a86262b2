import { accountFormStyles } from 'app/components/account/accountFormStyles';
import { SendCodeButton } from 'app/components/account/SendCodeButton';
import { CaptchaImageContainer } from 'app/components/form/CaptchaImageContainer';
import { FormHoc } from 'app/components/form/FormHoc/FormHoc';
import type { FormList, InputField } from 'app/components/form/FormHoc/fields';
import type { FormState } from 'app/components/form/FormState';
import { useIsValid } from 'app/components/form/useForm';
import { mobileRule } from 'app/core/rules';
import type { MobileForm } from 'app/services/registration';
import { codePurpose } from 'app/services/verification';
import type { useTakeOver } from './useTakeOver';

interface BindMobileFormProps {
  form: FormState<MobileForm>;
  /** The number stands and can't be changed. */
  isFixed: boolean;
  takeOver: ReturnType<typeof useTakeOver>;
}

const mobile: InputField<MobileForm> = {
  name: 'mobile',
  text: '手机号',
  type: 'phone',
  rules: [
    { required: true, message: '请输入手机号' },
    { pattern: mobileRule, message: '请输入正确的手机号' },
  ],
};
const fixedMobile: InputField<MobileForm> = { ...mobile, rules: [], editable: false };

export function BindMobileForm({ form, isFixed, takeOver }: BindMobileFormProps) {
  const isReadyForCode = useIsValid(form, ['mobile', 'captcha']);
  const { relieve, onCodeSent, onNoCode } = takeOver;
  const sendCode = (
    <SendCodeButton
      type={codePurpose.mobileBinding}
      smsInfo={() => ({ ...form.getFieldsValue(), relieve: relieve() })}
      isDisabled={!isReadyForCode}
      mobileAvailableSuccess={onCodeSent}
      mobileAvailableFail={onNoCode}
      style={accountFormStyles.smsCode}
    />
  );
  const formList: FormList<MobileForm> = [
    {
      type: 'input',
      list: [
        isFixed ? fixedMobile : mobile,
        {
          name: 'captcha',
          text: '图形验证码',
          rules: [{ required: true, message: '请输入图形验证码' }],
          renderRightComponent: () => <CaptchaImageContainer style={accountFormStyles.captcha} />,
        },
        {
          name: 'code',
          text: '短信验证码',
          type: 'number',
          rules: [{ required: true, message: '请输入短信验证码' }],
          renderRightComponent: () => sendCode,
        },
      ],
    },
  ];
  return <FormHoc form={form} formList={formList} />;
}
