import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import type { OrderRemark } from 'app/domain/sellerOrder';
import { View } from 'react-native';

/** Internal remarks of the shop's staff on an order, newest first. */
export const RemarkLines = ({ remarks }: { remarks: readonly OrderRemark[] }) =>
  remarks.map(({ createdByName, createdAt, remark }, index) => (
    <View key={`${createdAt} ${remark}`} style={styles.remark}>
      <View style={[styles.dot, index === 0 && styles.newestDot]} />
      <Text numberOfLines={22} style={[styles.text, index === 0 && styles.newest]}>
        {createdByName}：{formatDate(createdAt)} {remark}
      </Text>
    </View>
  ));

const DOT_SIZE = 6;

const styles = createStyles({
  remark: { flexDirection: 'row', gap: space.sm, paddingVertical: space.xs },
  dot: {
    width: DOT_SIZE,
    height: DOT_SIZE,
    marginTop: DOT_SIZE,
    borderRadius: DOT_SIZE / 2,
    backgroundColor: colors.inkOff,
  },
  newestDot: { backgroundColor: colors.ink },
  text: { ...font.aside, flex: 1, lineHeight: 20 },
  newest: { color: colors.ink },
});
