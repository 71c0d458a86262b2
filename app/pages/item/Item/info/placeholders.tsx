import { createStyles } from 'app/components/style/createStyles';
import { colors, space, theme } from 'app/components/style/theme';
import { type DimensionValue, View } from 'react-native';
import { PRICE_HEIGHT } from './priceHeight';

const Bar = ({ width, height }: { width: DimensionValue; height: number }) => (
  <View style={[styles.bar, { width, height }]} />
);

/** Placeholder for the price and the name while the item loads. */
export const NamePlaceholder = () => (
  <>
    <View style={styles.price}>
      <Bar width={80} height={16} />
    </View>
    <View style={styles.lines}>
      <Bar width="100%" height={14} />
      <Bar width="50%" height={14} />
    </View>
  </>
);

/** Placeholder for the rows below the name while the item loads. */
export const RowsPlaceholder = () => (
  <View style={styles.rows}>
    {[70, 90, 50, 80].map((width) => (
      <View key={width} style={styles.row}>
        <Bar width={28} height={12} />
        <Bar width={`${width * 0.7}%`} height={12} />
      </View>
    ))}
  </View>
);

const styles = createStyles({
  bar: { borderRadius: theme.radius_xs, backgroundColor: colors.line },
  price: { height: PRICE_HEIGHT, justifyContent: 'center', paddingHorizontal: space.md },
  lines: { gap: space.sm, paddingTop: space.sm, paddingHorizontal: space.md },
  rows: { marginTop: space.sm, backgroundColor: colors.white },
  row: { height: 44, flexDirection: 'row', alignItems: 'center', gap: space.md, paddingHorizontal: space.md },
});
