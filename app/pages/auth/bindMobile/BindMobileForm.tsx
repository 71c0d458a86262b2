import { captchaField, mobileField } from 'app/components/account/accountFields';
import { accountFormStyles } from 'app/components/account/accountFormStyles';
import { SendCodeButton } from 'app/components/account/SendCodeButton';
import { FormHoc } from 'app/components/form/FormHoc/FormHoc';
import type { FormList } from 'app/components/form/FormHoc/fields';
import type { FormState } from 'app/components/form/FormState';
import { required } from 'app/components/form/rules';
import { useIsFormValid } from 'app/components/form/useForm';
import type { MobileForm } from 'app/domain/registration';
import { codePurpose } from 'app/domain/verification';
import type { useMobileTakeover } from './useMobileTakeover';

interface BindMobileFormProps {
  form: FormState<MobileForm>;
  /** The mobile number is already known, so the user can't edit it. */
  isMobileFixed: boolean;
  takeover: ReturnType<typeof useMobileTakeover>;
}

export function BindMobileForm({ form, isMobileFixed, takeover }: BindMobileFormProps) {
  const isReadyForCode = useIsFormValid(form, ['mobile', 'captcha']);
  const { getRelieveFlag, onCodeSent, onNoCode } = takeover;
  const sendCode = (
    <SendCodeButton
      type={codePurpose.mobileBinding}
      smsInfo={() => ({ ...form.getFieldsValue(), relieve: getRelieveFlag() })}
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
        isMobileFixed ? { ...mobileField, rules: [], editable: false } : mobileField,
        captchaField,
        {
          name: 'code',
          text: '短信验证码',
          type: 'number',
          autoComplete: 'one-time-code',
          rules: [required('请输入短信验证码')],
          renderRightComponent: () => sendCode,
        },
      ],
    },
  ];
  return <FormHoc form={form} formList={formList} />;
}
