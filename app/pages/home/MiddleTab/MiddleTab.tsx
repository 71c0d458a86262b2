import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { View } from 'react-native';

/** The middle tab is a way to other pages and has none of its own. */
export default function MiddleTab() {
  return <View style={styles.page} />;
}

const styles = createStyles({ page: { flex: 1, backgroundColor: colors.ground } });
