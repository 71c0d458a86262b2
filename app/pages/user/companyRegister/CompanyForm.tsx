import { accountFormStyles } from 'app/components/account/accountFormStyles';
import { SendCodeButton } from 'app/components/account/SendCodeButton';
import { alert } from 'app/components/dialog/alert';
import { FullButton } from 'app/components/FullButton';
import { FormHoc } from 'app/components/form/FormHoc/FormHoc';
import { useForm, useIsValid } from 'app/components/form/useForm';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import { useIsMounted } from 'app/core/useIsMounted';
import { codePurpose } from 'app/records/verification';
import { useRegisterOnce } from '../register/useRegisterOnce';
import type { CompanyAccount } from './companyAccounts';
import { type CompanyValues, companyFields } from './companyFields';
import { useCompanyLookup } from './useCompanyLookup';

const UNKNOWN = '该账号未关联至任何企业，请核对账号或使用个人注册入口进行注册';

interface CompanyFormProps {
  way: CompanyAccount;
  canSend: () => boolean;
  onRegistered: (activityUrl?: string) => unknown;
}

export function CompanyForm({ way, canSend, onRegistered }: CompanyFormProps) {
  const dispatch = useDispatch();
  const { navigate } = useNavigation();
  const once = useRegisterOnce();
  const isOpen = useIsMounted();
  const form = useForm<CompanyValues>();
  const isReadyForCode = useIsValid(form, ['account', 'captcha']);
  const onAccountChange = useCompanyLookup(form, way);

  const register = async ({ companyName, ...typed }: CompanyValues) => {
    const registerInfo = { ...typed, type: way.type };
    const answer = await once(() =>
      dispatch({ type: 'user/register', payload: { isCompany: true, registerInfo } }),
    );
    if (isOpen()) await onRegistered(answer?.activityUrl);
  };
  const finish = () => {
    if (way.needsCompany && !form.getFieldValue('companyName'))
      return void alert(
        '',
        UNKNOWN,
        [
          { text: '取消' },
          { text: '个人用户注册入口', type: 'primary', onPress: () => navigate('Register') },
        ],
        false,
      );
    return canSend() ? form.submit(register) : undefined;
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
      <FormHoc form={form} formList={companyFields(way, { onAccountChange, renderCodeButton })} />
      <FullButton text="完成" style={accountFormStyles.button} onPress={finish} />
    </>
  );
}
