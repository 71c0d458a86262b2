import { Button } from 'app/components/kit/Button';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';

/** Shown if the account has no phone number, because the user can't get an SMS code then. */
export function MobileRequired() {
  const { navigate } = useNavigation();
  return (
    <>
      <Text numberOfLines={0} style={styles.notice}>
        为了您的账号安全，查看卡密前需要验证您的账号所绑定的手机号。您尚未进行手机号绑定，请至账户设置进行手机号绑定操作后再进行查看卡密操作。
      </Text>
      <Button
        type="primary"
        style={styles.button}
        onClick={() => navigate('OldBindMobile', { operation: 'goBack' })}
      >
        前去绑定
      </Button>
    </>
  );
}

const styles = createStyles({
  notice: { ...font.warning, margin: space.md },
  button: { marginHorizontal: space.md },
});
