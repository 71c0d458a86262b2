import { captchaField, mobileField } from 'app/components/account/accountFields';
import { accountFormStyles } from 'app/components/account/accountFormStyles';
import { SendCodeButton } from 'app/components/account/SendCodeButton';
import { CaptchaImageContainer } from 'app/components/form/CaptchaImageContainer';
import type { FormList, InputField } from 'app/components/form/FormHoc/fields';
import type { FormState } from 'app/components/form/FormState';
import { required } from 'app/components/form/rules';
import { useIsFormValid } from 'app/components/form/useForm';
import { Toast } from 'app/components/overlay/Toast';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { codePurpose } from 'app/domain/verification';

export type LoginKind = 'fast' | 'pwd';

export interface LoginValues {
  loginBy?: string;
  password?: string;
  mobile?: string;
  code?: string;
  captcha?: string;
}

type Field = InputField<LoginValues>;

const getCodeField = (form: FormState<LoginValues>): Field => ({
  name: 'code',
  text: '短信验证码',
  type: 'number',
  autoComplete: 'one-time-code',
  rules: [required('请填写短信验证码')],
  renderRightComponent: () => <QuickCodeButton form={form} />,
});

const getAccountField = (isCompany: boolean): Field => ({
  name: 'loginBy',
  text: '账号',
  autoComplete: 'username',
  rules: [required(isCompany ? '请输入手机号／邮箱账户' : '请输入用户名、手机号或者邮箱')],
});

const passwordField: Field = {
  name: 'password',
  text: '密码',
  type: 'password',
  autoComplete: 'current-password',
  rules: [required('请填写密码')],
};

const loginCaptchaField: Field = {
  ...captchaField,
  // `useLogin` has already loaded the image before it shows this field.
  renderRightComponent: () => <CaptchaImageContainer autoFetch={false} style={accountFormStyles.captcha} />,
};

interface LoginFieldOptions {
  kind: LoginKind;
  isCompany: boolean;
  needsCaptcha: boolean;
}

export const getLoginFields = (
  form: FormState<LoginValues>,
  { kind, isCompany, needsCaptcha }: LoginFieldOptions,
): FormList<LoginValues> => [
  {
    type: 'input',
    list: [
      ...(kind === 'fast' ? [mobileField, getCodeField(form)] : [getAccountField(isCompany), passwordField]),
      ...(needsCaptcha ? [loginCaptchaField] : []),
    ],
  },
];

function QuickCodeButton({ form }: { form: FormState<LoginValues> }) {
  const navigation = useNavigation();
  const isMobileValid = useIsFormValid(form, ['mobile']);
  const readMobile = () => form.getFieldValue('mobile') ?? '';
  return (
    <SendCodeButton
      type={codePurpose.quickLogin}
      smsInfo={() => ({ mobile: readMobile() })}
      isDisabled={!isMobileValid}
      valiBeforeFn={() => form.validateFields(['mobile'])}
      mobileAvailableFail={({ isExist }) => {
        if (isExist !== false) return;
        Toast.info('手机号未注册，请先完成注册');
        void navigation.navigate('Register', { account: readMobile() });
      }}
      style={accountFormStyles.smsCode}
    />
  );
}
