import { AccountLinks } from 'app/components/account/AccountLinks';
import type { FormState } from 'app/components/form/FormState';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { mobileEmailRule } from 'app/core/regexRules';
import type { LoginValues } from './loginFields';
import type { AfterLoginOptions } from './useAfterLogin';

interface LoginLinksProps {
  form: FormState<LoginValues>;
  isCompany: boolean;
  afterLogin: AfterLoginOptions;
}

/** Links below the password login: company accounts and password reset. */
export function LoginLinks({ form, isCompany, afterLogin }: LoginLinksProps) {
  const { navigate } = useNavigation();
  const { params, target } = afterLogin;
  const registerCompany = () => navigate('CompanyRegister', { params, target, isCompany });
  const logInCompany = () => navigate('LoginInner', { ...afterLogin, isCompany: true, operation: 'goBack' });
  const resetPassword = () => {
    const typed = form.getFieldValue('loginBy') ?? '';
    return navigate('ForgotPwd', { params, target, ...(mobileEmailRule.test(typed) && { account: typed }) });
  };
  return (
    <AccountLinks
      links={[
        isCompany
          ? { text: '企业注册', onPress: registerCompany }
          : { text: '企业登录', onPress: logInCompany },
        { text: '忘记密码', onPress: resetPassword },
      ]}
    />
  );
}
