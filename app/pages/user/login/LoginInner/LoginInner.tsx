import { AccountPage } from 'app/components/account/AccountPage';
import { accountFormStyles } from 'app/components/account/accountFormStyles';
import { FullButton } from 'app/components/FullButton';
import { FormHoc } from 'app/components/form/FormHoc/FormHoc';
import { useForm, useIsValid } from 'app/components/form/useForm';
import { createStyles } from 'app/components/style/createStyles';
import { useKeyboardTop } from 'app/core/device/keyboard';
import type { ScreenProps } from 'app/core/navigation/page';
import { getLoginControl } from 'app/core/valueHolders';
import { useState } from 'react';
import { View } from 'react-native';
import { useLeaveAfterLogin } from '../leaveLogin';
import { ConsentLine } from './ConsentLine';
import { LoginLinks } from './LoginLinks';
import { LoginTabs } from './LoginTabs';
import { fieldsOf, type LoginKind, type LoginValues } from './loginFields';
import type { LoginAims } from './useAfterLogin';
import { useConsent } from './useConsent';
import { useLogin } from './useLogin';

export interface Params extends LoginAims {
  /** The login of company accounts. */
  isCompany?: boolean | 'true';
}

const companyTabs = [{ name: '企业用户登录', key: 'pwd' }] as const;
const personalTabs = [
  { name: '快捷登录', key: 'fast' },
  { name: '密码登录', key: 'pwd' },
] as const;

/** The login by SMS code or password, and that of company accounts. */
export default function LoginInner({ params, routeKey }: ScreenProps<Params>) {
  const isCompany = !!params.isCompany;
  const [kind, setKind] = useState<LoginKind>(isCompany ? 'pwd' : 'fast');
  const form = useForm<LoginValues>();
  const consent = useConsent();
  const isKeyboardShown = useKeyboardTop() !== undefined;
  const { logIn, needsCaptcha } = useLogin({ kind, isCompany, aims: params });
  const isValid = useIsValid(form);
  useLeaveAfterLogin(routeKey);

  const changeKind = (next: LoginKind) => {
    const [from, to] = next === 'fast' ? (['loginBy', 'mobile'] as const) : (['mobile', 'loginBy'] as const);
    if (next !== kind) form.setFieldValue(to, form.getFieldValue(from) ?? '');
    setKind(next);
  };
  const submit = () => {
    if (!form.validateFields()) return undefined;
    return consent.isAgreed ? form.submit(logIn) : consent.ask();
  };

  return (
    <AccountPage
      footer={!isKeyboardShown && <ConsentLine checked={consent.isAgreed} onChange={consent.setAgreed} />}
    >
      <View style={styles.tabs}>
        <LoginTabs tabs={isCompany ? companyTabs : personalTabs} selectedKey={kind} onChange={changeKind} />
      </View>
      <FormHoc
        key={kind}
        form={form}
        formList={fieldsOf(form, { kind, isCompany, needsCaptcha })}
        onEnter={isValid ? submit : undefined}
      />
      {kind === 'pwd' && <LoginLinks form={form} isCompany={isCompany} aims={params} />}
      <FullButton
        text={getLoginControl()?.buttonName || '登录'}
        isDisabled={!isValid}
        style={accountFormStyles.button}
        onPress={submit}
      />
    </AccountPage>
  );
}

const styles = createStyles({ tabs: { marginTop: 24, marginBottom: 12 } });
