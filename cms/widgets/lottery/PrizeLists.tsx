import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { getBorderStyle } from 'app/components/style/getBorderStyle';
import { colors, space, theme } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import type { DrawnPrizeRecord } from 'app/records/lottery';
import { View } from 'react-native';

interface PrizeListsProps {
  /** Which list is shown: the winners', or the person's own prizes. */
  isOwn: boolean;
  rows: readonly DrawnPrizeRecord[];
  onSwitch: () => unknown;
}

const looks = {
  winners: { title: '获奖名单', other: '我的中奖记录', first: '会员名称' },
  own: { title: '我的获奖记录', other: '获奖名单', first: '中奖时间' },
};

export function PrizeLists({ isOwn, rows, onSwitch }: PrizeListsProps) {
  const { title, other, first } = isOwn ? looks.own : looks.winners;
  const firstOf = ({ createdAt, userName }: DrawnPrizeRecord) =>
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
      {rows.map((row, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a winner has no other name than the place
        <View key={place} style={[styles.row, getBorderStyle('top')]}>
          <Text style={font.body}>{firstOf(row)}</Text>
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
