import { AccountFormLayout } from 'app/components/account/AccountFormLayout';
import { accountFormStyles } from 'app/components/account/accountFormStyles';
import { FullButton } from 'app/components/kit/FullButton';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { isTrue } from 'app/core/parse';
import { useCheckSocialCode } from './useCheckSocialCode';

export interface Params {
  /** In browsers, the code of the social login while it is being checked. */
  code?: string | boolean;
}

/** Shown after a social login that isn't linked to an account. The user can register or link an existing account. */
export default function SocialSignUp({ navigation, params }: ScreenProps<Params>) {
  const isCheckingCode = useCheckSocialCode(params.code);
  if (isCheckingCode || isTrue(params.code)) return null;
  return (
    <AccountFormLayout>
      <Text style={[accountFormStyles.title, accountFormStyles.titleWrap]}>第三方登录</Text>
      <Text style={styles.question}>还没有曜岑商城账号</Text>
      <FullButton
        text="快速注册"
        style={accountFormStyles.button}
        onPress={() => navigation.navigate('Register', { code: true })}
      />
      <Text style={styles.question}>已有曜岑商城账号</Text>
      <FullButton
        text="立即关联"
        style={accountFormStyles.button}
        onPress={() => navigation.navigate('MobileBind')}
      />
    </AccountFormLayout>
  );
}

const styles = createStyles({
  question: { marginTop: space.xl, color: colors.inkSoft },
});
