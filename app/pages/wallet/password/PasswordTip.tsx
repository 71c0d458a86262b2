import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';

/** Explains which payment passwords are allowed. */
export const PasswordTip = () => (
  <Text numberOfLines={0} style={styles.tip}>
    请设置6位数字支付密码，不能为重复或连续数字。
  </Text>
);

const styles = createStyles({
  tip: {
    ...font.small,
    paddingVertical: space.sm,
    paddingHorizontal: 20,
    color: colors.accent,
    backgroundColor: colors.accentPale,
  },
});
