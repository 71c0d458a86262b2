import { SkeletonBlock } from 'app/components/loading/SkeletonBlock';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space, theme } from 'app/components/style/theme';
import { View } from 'react-native';
import { OrderCardFrame } from './OrderCardFrame';

const CARD_COUNT = 4;

/** Gray blocks where the cards of a list of orders will be. */
export const OrderListSkeleton = () =>
  Array.from({ length: CARD_COUNT }, (_, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the cards are all the same
    <OrderCardFrame key={index}>
      <View style={styles.header}>
        <SkeletonBlock width={110} height={14} />
        <SkeletonBlock width={44} height={14} />
      </View>
      <View style={styles.line}>
        <SkeletonBlock width={80} height={80} borderRadius={theme.radius_sm} />
        <View style={styles.texts}>
          <SkeletonBlock height={14} />
          <SkeletonBlock width="40%" height={12} />
          <SkeletonBlock width={70} height={16} style={styles.price} />
        </View>
      </View>
      <View style={styles.total}>
        <SkeletonBlock width={120} height={14} />
      </View>
    </OrderCardFrame>
  ));

const styles = createStyles({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 44 },
  line: {
    flexDirection: 'row',
    gap: space.md,
    paddingVertical: space.md,
    borderTopWidth: 1,
    borderTopColor: colors.line,
  },
  texts: { flex: 1, gap: space.sm, paddingTop: 3 },
  price: { marginTop: 'auto' },
  total: {
    alignItems: 'flex-end',
    paddingVertical: space.lg,
    borderTopWidth: 1,
    borderTopColor: colors.line,
  },
});
