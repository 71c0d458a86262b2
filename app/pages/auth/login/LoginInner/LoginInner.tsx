import { AccountFormLayout } from 'app/components/account/AccountFormLayout';
import { accountFormStyles } from 'app/components/account/accountFormStyles';
import { FormHoc } from 'app/components/form/FormHoc/FormHoc';
import { useForm, useIsFormValid } from 'app/components/form/useForm';
import { FullButton } from 'app/components/kit/FullButton';
import { createStyles } from 'app/components/style/createStyles';
import { useKeyboardTop } from 'app/core/device/keyboard';
import { getLoginControl } from 'app/core/globals';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useState } from 'react';
import { View } from 'react-native';
import { useCloseWhenLoggedIn } from '../leaveLogin';
import { ConsentLine } from './ConsentLine';
import { LoginLinks } from './LoginLinks';
import { LoginTabs } from './LoginTabs';
import { getLoginFields, type LoginKind, type LoginValues } from './loginFields';
import type { AfterLoginOptions } from './useAfterLogin';
import { useConsent } from './useConsent';
import { useLogin } from './useLogin';

export interface Params extends AfterLoginOptions {
  /** Shows the form for company accounts. */
  isCompany?: boolean | 'true';
}

const companyTabs = [{ name: '企业用户登录', key: 'pwd' }] as const;
const personalTabs = [
  { name: '快捷登录', key: 'fast' },
  { name: '密码登录', key: 'pwd' },
] as const;

/** Login form: by SMS code or password, or by password only for company accounts. */
export default function LoginInner({ params, routeKey }: ScreenProps<Params>) {
  const isCompany = !!params.isCompany;
  const [kind, setKind] = useState<LoginKind>(isCompany ? 'pwd' : 'fast');
  const form = useForm<LoginValues>();
  const consent = useConsent();
  const isKeyboardShown = useKeyboardTop() !== undefined;
  const { logIn, needsCaptcha } = useLogin({ kind, isCompany, afterLogin: params });
  const isValid = useIsFormValid(form);
  useCloseWhenLoggedIn(routeKey);

  const changeKind = (next: LoginKind) => {
    const [from, to] = next === 'fast' ? (['loginBy', 'mobile'] as const) : (['mobile', 'loginBy'] as const);
    if (next !== kind) form.setFieldValue(to, form.getFieldValue(from) ?? '');
    setKind(next);
  };
  const submit = () => {
    if (!form.validateFields()) return undefined;
    return consent.isAgreed ? form.submit(logIn) : consent.showConsent();
  };

  return (
    <AccountFormLayout
      footer={!isKeyboardShown && <ConsentLine checked={consent.isAgreed} onChange={consent.setAgreed} />}
    >
      <View style={styles.tabs}>
        <LoginTabs tabs={isCompany ? companyTabs : personalTabs} selectedKey={kind} onChange={changeKind} />
      </View>
      <FormHoc
        key={kind}
        form={form}
        formList={getLoginFields(form, { kind, isCompany, needsCaptcha })}
        onEnter={isValid ? submit : undefined}
      />
      {kind === 'pwd' && <LoginLinks form={form} isCompany={isCompany} afterLogin={params} />}
      <FullButton
        text={getLoginControl()?.buttonName || '登录'}
        isDisabled={!isValid}
        style={accountFormStyles.button}
        onPress={submit}
      />
    </AccountFormLayout>
  );
}

const styles = createStyles({ tabs: { marginTop: 24, marginBottom: 12 } });
