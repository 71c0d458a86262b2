import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { View } from 'react-native';
import type { TabsRecord } from './ActiveTabs';
import { TABS_BAR_HEIGHT, TabsBar } from './TabsBar';

/** Above the strip's copy, so that it comes in where the strip itself goes out. */
export const STICKY_MARGIN = 10;

/** Stands in for a tab strip once its page is scrolled past it. */
export const StickyTabs = ({ record }: { record: TabsRecord }) => (
  <View style={styles.sticky}>
    <TabsBar designContext={record} />
  </View>
);

const styles = createStyles({
  sticky: {
    position: 'absolute',
    top: 0,
    right: 0,
    left: 0,
    height: TABS_BAR_HEIGHT + STICKY_MARGIN,
    paddingTop: STICKY_MARGIN,
    backgroundColor: colors.white,
  },
});
