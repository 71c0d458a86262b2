import { Button } from 'app/components/kit/Button';
import { Text } from 'app/components/kit/Text';
import { createRowKeys } from 'app/components/list/createRowKeys';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { CardCode } from 'app/domain/cardCode';
import { View } from 'react-native';

/** Lists the card numbers and passwords, which the user can copy. */
export function CardCodes({ codes }: { codes: readonly CardCode[] }) {
  const { goBack } = useNavigation();
  const keys = createRowKeys(codes, ({ code }) => code);
  return (
    <>
      <View style={styles.codes}>
        <Text style={font.heading}>{codes.length > 0 ? '您的卡号及密码为:' : '暂无卡密信息'}</Text>
        {codes.map(({ code, password }, index) => (
          <View key={keys[index]} style={styles.code}>
            <Text numberOfLines={0} selectable style={font.body}>
              卡号: {code}
            </Text>
            <Text numberOfLines={0} selectable style={font.body}>
              密码: {password || '无'}
            </Text>
          </View>
        ))}
        {codes.length > 0 && <Text style={font.note}>请妥善保管卡密信息切勿泄露他人</Text>}
      </View>
      <Button type="primary" style={styles.button} onClick={goBack}>
        确定
      </Button>
    </>
  );
}

const styles = createStyles({
  codes: { gap: space.md, marginTop: space.sm, padding: space.md, backgroundColor: colors.white },
  code: { gap: space.xs, paddingBottom: space.md, borderBottomWidth: 1, borderBottomColor: colors.line },
  button: { margin: space.md },
});
