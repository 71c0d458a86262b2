import { SkeletonBlock } from 'app/components/loading/SkeletonBlock';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space, theme } from 'app/components/style/theme';
import { View } from 'react-native';

const SHORTCUT_COUNT = 10;

/** Gray blocks where the home page usually has a banner, shortcuts and items. */
export const HomeSkeleton = () => (
  <>
    <View style={styles.top}>
      <SkeletonBlock aspectRatio={351 / 160} borderRadius={theme.radius_lg} />
      <View style={styles.shortcuts}>
        {Array.from({ length: SHORTCUT_COUNT }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the shortcuts are all the same
          <View key={index} style={styles.shortcut}>
            <SkeletonBlock width={54} height={54} borderRadius={20} />
            <SkeletonBlock width={36} height={12} />
          </View>
        ))}
      </View>
    </View>
    <ItemsCard />
    <ItemsCard />
  </>
);

const ItemsCard = () => (
  <View style={styles.card}>
    <SkeletonBlock width={90} height={16} />
    <View style={styles.items}>
      {['first', 'second', 'third'].map((name) => (
        <View key={name} style={styles.item}>
          <SkeletonBlock aspectRatio={1} borderRadius={theme.radius_sm} />
          <SkeletonBlock width="60%" height={14} />
        </View>
      ))}
    </View>
  </View>
);

const styles = createStyles({
  top: { gap: space.lg, padding: space.md, paddingTop: space.sm, backgroundColor: colors.white },
  shortcuts: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.md },
  shortcut: { width: '20%', alignItems: 'center', gap: space.sm },
  card: {
    gap: space.md,
    marginHorizontal: space.md,
    marginTop: space.md,
    padding: space.md,
    borderRadius: theme.radius_lg,
    backgroundColor: colors.white,
  },
  items: { flexDirection: 'row', gap: space.sm },
  item: { flex: 1, gap: space.sm },
});
