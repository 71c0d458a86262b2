import { captchaField } from 'app/components/account/accountFields';
import { accountFormStyles } from 'app/components/account/accountFormStyles';
import { SendCodeButton } from 'app/components/account/SendCodeButton';
import { FormHoc } from 'app/components/form/FormHoc/FormHoc';
import type { FormList } from 'app/components/form/FormHoc/fields';
import type { FormState } from 'app/components/form/FormState';
import { required } from 'app/components/form/rules';
import { useIsFormValid } from 'app/components/form/useForm';
import { Toast } from 'app/components/overlay/Toast';
import { useAppState } from 'app/core/store/hooks';
import {
  type AccountMode,
  type AccountValues,
  getAccountField,
  getCaptchaKind,
  getCodePurpose,
  getSmsInfo,
} from './accountMode';
import { StepCaptcha } from './StepCaptcha';

interface AccountStepProps {
  form: FormState<AccountValues>;
  mode: AccountMode;
}

/** First step: the user enters an account and verifies it with an SMS code. */
export function AccountStep({ form, mode }: AccountStepProps) {
  const formList: FormList<AccountValues> = [
    {
      type: 'input',
      list: [
        { name: 'account', ...getAccountField(mode) },
        {
          ...captchaField,
          renderRightComponent: () => <StepCaptcha kind={getCaptchaKind(mode)} />,
        },
        {
          name: 'code',
          text: '短信验证码',
          type: 'number',
          autoComplete: 'one-time-code',
          rules: [required('请输入短信验证码')],
          renderRightComponent: () => <StepCodeButton form={form} mode={mode} />,
        },
      ],
    },
  ];
  return <FormHoc form={form} formList={formList} />;
}

const PHONE = /^1\d{10}$/;

function StepCodeButton({ form, mode }: AccountStepProps) {
  const tokenCaptcha = useAppState(({ user }) => user.tokenCaptcha);
  const isReady = useIsFormValid(form, ['account', 'captcha']);
  const check = () => {
    if (mode.isResigned && !PHONE.test(form.getFieldValue('account') ?? '')) {
      Toast.info('离职员工修改密码时，账号仅支持手机号');
      return false;
    }
    return form.validateFields(['account', 'captcha']);
  };
  return (
    <SendCodeButton
      type={getCodePurpose(mode)}
      smsInfo={() => getSmsInfo(mode, form.getFieldsValue(), tokenCaptcha)}
      isDisabled={!isReady}
      valiBeforeFn={check}
      style={accountFormStyles.smsCode}
    />
  );
}
