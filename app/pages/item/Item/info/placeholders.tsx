import { SkeletonBlock } from 'app/components/loading/SkeletonBlock';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { View } from 'react-native';
import { PRICE_HEIGHT } from './priceHeight';

/** Placeholder for the price and the name while the item loads. */
export const NamePlaceholder = () => (
  <>
    <View style={styles.price}>
      <SkeletonBlock width={80} height={16} />
    </View>
    <View style={styles.lines}>
      <SkeletonBlock width="100%" height={14} />
      <SkeletonBlock width="50%" height={14} />
    </View>
  </>
);

/** Placeholder for the rows below the name while the item loads. */
export const RowsPlaceholder = () => (
  <View style={styles.rows}>
    {[70, 90, 50, 80].map((width) => (
      <View key={width} style={styles.row}>
        <SkeletonBlock width={28} height={12} />
        <SkeletonBlock width={`${width * 0.7}%`} height={12} />
      </View>
    ))}
  </View>
);

const styles = createStyles({
  price: { height: PRICE_HEIGHT, justifyContent: 'center', paddingHorizontal: space.md },
  lines: { gap: space.sm, paddingTop: space.sm, paddingHorizontal: space.md },
  rows: { marginTop: space.sm, backgroundColor: colors.white },
  row: { height: 44, flexDirection: 'row', alignItems: 'center', gap: space.md, paddingHorizontal: space.md },
});
