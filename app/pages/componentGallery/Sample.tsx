import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

interface SampleProps {
  /** Names the state that is shown. */
  name: string;
  children: ReactNode;
  /** Places small controls next to each other. */
  row?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A component in one of its states, with the state's name above it. It has the full width of the screen. */
export const Sample = ({ name, children, row, style }: SampleProps) => (
  <View style={styles.sample}>
    <Text style={styles.name}>{name}</Text>
    <View style={[row && styles.row, style]}>{children}</View>
  </View>
);

const styles = createStyles({
  sample: { backgroundColor: colors.white, marginBottom: space.sm },
  name: {
    ...font.note,
    paddingHorizontal: space.md,
    paddingVertical: space.xs,
    backgroundColor: colors.background,
  },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.sm, padding: space.md },
});
