import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { View } from 'react-native';
import type { TabsRecord } from './ActiveTabs';
import { TABS_BAR_HEIGHT, TabsBar } from './TabsBar';

/** Space above the sticky copy, so that it appears just as the original scrolls out of view. */
export const STICKY_MARGIN = 10;

/** A copy of a tab strip, shown at the top of the page while the original is scrolled out of view. */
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
