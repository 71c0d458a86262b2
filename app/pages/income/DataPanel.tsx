import { Arrow } from 'app/components/kit/Arrow';
import { OptionalTouchable } from 'app/components/kit/OptionalTouchable';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { amountFormat, type Fen } from 'app/core/format/money';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { Navigation } from 'app/core/navigation/navigation';
import { View } from 'react-native';

export interface Cell {
  title: string;
  value?: Fen;
  /** Shown instead of `value`. */
  text?: string;
  isDue?: boolean;
  open?: (navigation: Navigation) => unknown;
}

export interface Panel {
  /** An explanation at the top of the panel. */
  tip?: string;
  title?: string;
  cells: readonly Cell[];
  isLarge?: boolean;
}

/** Amounts in two columns. Tapping an amount opens its details. */
export function DataPanel({ tip, title, cells, isLarge = false }: Panel) {
  const navigation = useNavigation();
  return (
    <View style={styles.panel}>
      {tip && (
        <Text numberOfLines={5} style={styles.tip}>
          {tip}
        </Text>
      )}
      {title && <Text style={styles.title}>{title}</Text>}
      <View style={styles.cells}>
        {cells.map(({ title: name, value, text, isDue, open }) => (
          <OptionalTouchable key={name} style={styles.cell} onPress={open && (() => open(navigation))}>
            <View style={styles.name}>
              <Text style={font.note}>{name}</Text>
              {open && <Arrow />}
            </View>
            <Text style={[isLarge ? font.headline : font.heading, isDue && styles.due]}>
              {text ?? amountFormat(value)}
            </Text>
          </OptionalTouchable>
        ))}
      </View>
    </View>
  );
}

const styles = createStyles({
  panel: {
    marginHorizontal: space.md,
    marginTop: space.sm,
    borderRadius: theme.radius_lg,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  tip: { ...font.note, padding: space.md, color: colors.orange, backgroundColor: colors.yellowPale },
  title: { ...font.heading, paddingHorizontal: space.md, paddingTop: space.md },
  cells: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '50%', alignItems: 'center', gap: space.xs, paddingVertical: space.md },
  /** The same height with and without an arrow, so that the amounts in a row are aligned. */
  name: { flexDirection: 'row', alignItems: 'center', minHeight: 20, gap: 2 },
  due: { color: colors.orange },
});
