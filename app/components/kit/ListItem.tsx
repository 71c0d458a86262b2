import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Arrow } from './Arrow';
import { Label } from './Label';
import { OptionalTouchable } from './OptionalTouchable';
import { Text } from './Text';

export interface ListItemProps {
  /** The content on the left: text or an element. */
  children?: ReactNode;
  /** A gray label of fixed width before the content, so that the contents of all rows align. */
  label?: string;
  /** Shown on the right: text, or an element such as a `Switch`. */
  extra?: ReactNode;
  /** Shows an arrow on the right. Set it if the row opens something. */
  arrow?: boolean;
  onClick?: () => unknown;
  /** See `OptionalTouchable`. */
  accessibilityRole?: 'link';
  /** Hides the line below the row. */
  disableBottomBorder?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The standard row of lists and settings. */
export const ListItem = ({
  children,
  label,
  extra,
  arrow = false,
  onClick,
  accessibilityRole,
  disableBottomBorder = false,
  style,
}: ListItemProps) => (
  <OptionalTouchable style={[styles.row, style]} accessibilityRole={accessibilityRole} onPress={onClick}>
    <View style={[styles.line, !disableBottomBorder && styles.border]}>
      {label !== undefined && <Text style={styles.label}>{label}</Text>}
      <View style={extra === undefined ? styles.alone : styles.content}>
        <Label style={font.body}>{children}</Label>
      </View>
      {extra !== undefined && (
        <View style={styles.extra}>
          <Label style={styles.extraText}>{extra}</Label>
        </View>
      )}
      {arrow && <Arrow />}
    </View>
  </OptionalTouchable>
);

const styles = createStyles({
  row: { paddingHorizontal: space.md, backgroundColor: colors.white },
  line: {
    minHeight: 44,
    paddingVertical: space.sm,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
  },
  border: { borderBottomWidth: 1, borderBottomColor: colors.line },
  label: { ...font.note, width: 32 },
  content: { maxWidth: '64%', gap: space.xs },
  alone: { flex: 1, gap: space.xs },
  extra: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: space.sm },
  extraText: { ...font.aside, flexShrink: 1 },
});
