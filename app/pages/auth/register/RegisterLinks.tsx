import { AccountLinks } from 'app/components/account/AccountLinks';
import { useNavigation } from 'app/core/navigation/NavigationContext';

export function RegisterLinks() {
  const { navigate } = useNavigation();
  return (
    <AccountLinks
      links={[
        { text: '企业注册', onPress: () => navigate('CompanyRegister') },
        { text: '修改密码', onPress: () => navigate('ForgotPwd') },
      ]}
    />
  );
}
