import { accountFormStyles } from 'app/components/account/accountFormStyles';
import { SendCodeButton } from 'app/components/account/SendCodeButton';
import { alert } from 'app/components/dialog/alertDialog';
import { FormHoc } from 'app/components/form/FormHoc/FormHoc';
import { useForm, useIsFormValid } from 'app/components/form/useForm';
import { FullButton } from 'app/components/kit/FullButton';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import { useIsMounted } from 'app/core/useIsMounted';
import { codePurpose } from 'app/domain/verification';
import { useSubmitRegistration } from '../register/useSubmitRegistration';
import type { CompanyAccountType } from './companyAccounts';
import { type CompanyValues, companyFields } from './companyFields';
import { useCompanyLookup } from './useCompanyLookup';

const UNKNOWN_COMPANY_TEXT = '该账号未关联至任何企业，请核对账号或使用个人注册入口进行注册';

interface CompanyFormProps {
  accountType: CompanyAccountType;
  canSubmit: () => boolean;
  onRegistered: (activityUrl?: string) => unknown;
}

export function CompanyForm({ accountType, canSubmit, onRegistered }: CompanyFormProps) {
  const dispatch = useDispatch();
  const { navigate } = useNavigation();
  const submitOnce = useSubmitRegistration();
  const isMounted = useIsMounted();
  const form = useForm<CompanyValues>();
  const isReadyForCode = useIsFormValid(form, ['account', 'captcha']);
  const onAccountChange = useCompanyLookup(form, accountType);

  const register = async ({ companyName, ...typed }: CompanyValues) => {
    const registerInfo = { ...typed, type: accountType.type };
    const response = await submitOnce(() =>
      dispatch({ type: 'user/register', payload: { isCompany: true, registerInfo } }),
    );
    if (isMounted()) await onRegistered(response?.activityUrl);
  };
  const finish = () => {
    if (accountType.needsCompany && !form.getFieldValue('companyName'))
      return void alert(
        '',
        UNKNOWN_COMPANY_TEXT,
        [
          { text: '取消' },
          { text: '个人用户注册入口', type: 'primary', onPress: () => navigate('Register') },
        ],
        false,
      );
    return canSubmit() ? form.submit(register) : undefined;
  };
  const renderCodeButton = () => (
    <SendCodeButton
      type={codePurpose.companyRegistration}
      smsInfo={() => ({
        mobile: form.getFieldValue('account'),
        captcha: form.getFieldValue('captcha'),
      })}
      isDisabled={!isReadyForCode}
      valiBeforeFn={() => form.validateFields(['account', 'captcha'])}
      style={accountFormStyles.smsCode}
    />
  );
  return (
    <>
      <FormHoc form={form} formList={companyFields(accountType, { onAccountChange, renderCodeButton })} />
      <FullButton text="完成" style={accountFormStyles.button} onPress={finish} />
    </>
  );
}
