import { SkeletonBlock } from 'app/components/loading/SkeletonBlock';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space, theme } from 'app/components/style/theme';
import { View } from 'react-native';
import { GRID_GAP } from './DoubleItem';

const CARD_COUNT = 6;

/** Gray blocks where the cards of a `DoubleItem` grid will be. */
export const ItemGridSkeleton = () => (
  <View style={styles.grid}>
    {Array.from({ length: CARD_COUNT }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the cards are all the same
      <View key={index} style={styles.card}>
        <SkeletonBlock aspectRatio={1} borderRadius={0} />
        <View style={styles.texts}>
          <SkeletonBlock height={14} />
          <SkeletonBlock width="60%" height={14} />
          <SkeletonBlock width="40%" height={16} style={styles.price} />
        </View>
      </View>
    ))}
  </View>
);

const styles = createStyles({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GRID_GAP, paddingHorizontal: space.sm },
  /** With this width two cards fill a row, because a third doesn't fit. */
  card: {
    flexGrow: 1,
    flexBasis: '40%',
    borderRadius: theme.radius_lg,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  texts: { gap: space.sm, height: 112, padding: space.sm, paddingTop: space.md },
  price: { marginTop: space.xs },
});
