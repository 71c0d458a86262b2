import type { FormState } from 'app/components/form/FormState';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { space, theme } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { mobileEmailRule } from 'app/core/rules';
import { View } from 'react-native';
import type { LoginValues } from './loginFields';
import type { LoginAims } from './useAfterLogin';

interface LoginLinksProps {
  form: FormState<LoginValues>;
  isCompany: boolean;
  aims: LoginAims;
}

/** What else there is for people who have a password, or had one. */
export function LoginLinks({ form, isCompany, aims }: LoginLinksProps) {
  const { navigate } = useNavigation();
  const { params, target } = aims;
  const openReset = () => {
    const typed = form.getFieldValue('loginBy') ?? '';
    return navigate('ForgotPwd', { params, target, ...(mobileEmailRule.test(typed) && { account: typed }) });
  };
  return (
    <View style={styles.links}>
      {isCompany ? (
        <LoginLink text="企业注册" onPress={() => navigate('CompanyRegister', { params, target, isCompany })} />
      ) : (
        <LoginLink
          text="企业登录"
          onPress={() => navigate('LoginInner', { ...aims, isCompany: true, operation: 'goBack' })}
        />
      )}
      <LoginLink text="忘记密码" onPress={openReset} />
    </View>
  );
}

const LoginLink = ({ text, onPress }: { text: string; onPress: () => unknown }) => (
  <TouchableOpacity hitSlop={space.md} onPress={onPress} accessibilityRole="link">
    <Text style={styles.link}>{text}</Text>
  </TouchableOpacity>
);

const styles = createStyles({
  links: { flexDirection: 'row', justifyContent: 'space-between', marginTop: space.md },
  link: { fontSize: 12, color: theme.color_text_secondary },
});
