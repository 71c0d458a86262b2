import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { getBorderStyle } from 'app/components/style/getBorderStyle';
import { colors, space, theme } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import type { DrawnPrizeRecord } from 'app/domain/lottery';
import { View } from 'react-native';

interface PrizeTableProps {
  /** Shows the user's own prizes instead of the list of winners. */
  isOwn: boolean;
  rows: readonly DrawnPrizeRecord[];
  onSwitch: () => unknown;
}

const labels = {
  winners: { title: '获奖名单', other: '我的中奖记录', first: '会员名称' },
  own: { title: '我的获奖记录', other: '获奖名单', first: '中奖时间' },
};

export function PrizeTable({ isOwn, rows, onSwitch }: PrizeTableProps) {
  const { title, other, first } = isOwn ? labels.own : labels.winners;
  const getFirstColumn = ({ createdAt, userName }: DrawnPrizeRecord) =>
    isOwn ? formatDate(createdAt, 'Y-M-D h:m') : userName;
  return (
    <View style={styles.table}>
      <View style={styles.head}>
        <Text style={font.heading}>{title}</Text>
        <TouchableOpacity hitSlop={space.md} onPress={onSwitch}>
          <Text style={font.note}>{`${other}>>`}</Text>
        </TouchableOpacity>
      </View>
      <View style={styles.row}>
        <Text style={font.aside}>{first}</Text>
        <Text style={font.aside}>中奖信息</Text>
      </View>
      {rows.map((row, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows have no ID
        <View key={index} style={[styles.row, getBorderStyle('top')]}>
          <Text style={font.body}>{getFirstColumn(row)}</Text>
          <Text style={styles.prize}>{row.prizeName}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = createStyles({
  table: {
    minHeight: 260,
    margin: space.md,
    paddingHorizontal: space.md,
    borderRadius: theme.radius_lg,
    backgroundColor: colors.white,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 48 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.md,
    height: 40,
  },
  prize: { ...font.body, flexShrink: 1 },
});
