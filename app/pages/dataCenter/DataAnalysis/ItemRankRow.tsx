import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import type { ItemRankEntry, ItemRanking } from 'app/domain/report';
import { dataFormat } from 'app/domain/report/dataFormat';
import { View } from 'react-native';
import { rankings } from './rankings';

const sortColors = ['#FF143E', '#FF9802', colors.accent];

interface ItemRankRowProps {
  type: ItemRanking;
  index: number;
  entry: ItemRankEntry;
}

/** An item with its rank. */
export function ItemRankRow({ type, index, entry }: ItemRankRowProps) {
  const { title, field, type: metricType } = rankings.find(({ name }) => name === type) ?? rankings[0];
  const sign = metricType === 'price' ? '¥' : '';
  return (
    <View style={styles.row}>
      <View style={[styles.rank, { backgroundColor: sortColors[index] ?? '#bbb' }]}>
        <Text style={styles.rankText}>{index + 1}</Text>
      </View>
      <Image source={{ uri: entry.mainImage }} resizeMode="cover" style={styles.image} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={font.body}>
          {entry.name}
        </Text>
        <Text style={font.note}>{`型号:\u2002${entry.specification ?? ''}`}</Text>
        <View style={styles.metrics}>
          <Text style={styles.today}>{`${title}:\u2002${sign}${dataFormat(metricType, entry[field])}`}</Text>
          <Text style={styles.yesterday}>
            {`昨日\u2003${sign}${dataFormat(metricType, entry[`${field}Yesterday`])}`}
          </Text>
        </View>
      </View>
    </View>
  );
}

const styles = createStyles({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    marginBottom: 1,
    padding: space.md,
    backgroundColor: colors.white,
  },
  rank: {
    minWidth: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius_sm,
  },
  rankText: { ...font.small, color: colors.white },
  image: { width: 55, height: 55, borderRadius: theme.radius_sm },
  texts: { flex: 1, gap: space.xs },
  /** Wraps if the amounts are too long for one line. */
  metrics: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: space.sm },
  today: { ...font.small, flexShrink: 0 },
  yesterday: { ...font.note, flexShrink: 0 },
});
