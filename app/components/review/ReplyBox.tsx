import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { View } from 'react-native';
import { TextFoldComponent } from './TextFoldComponent';

/** The shop's reply to a review. */
export const ReplyBox = ({ shopName, context }: { shopName?: string; context?: string }) => (
  <View style={styles.box}>
    <View style={styles.head}>
      <Iconfont type="ic_quorvel" size={14} color={colors.accent} />
      <Text style={font.small}>{`${shopName ? '官方' : ''}回复: `}</Text>
    </View>
    <TextFoldComponent context={context} textStyle={styles.text} />
  </View>
);

const styles = createStyles({
  box: { marginTop: 12, padding: 12, gap: space.xs, backgroundColor: colors.background },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  text: { color: colors.inkSoft },
});
