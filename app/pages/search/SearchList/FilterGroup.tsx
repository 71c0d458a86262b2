import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { getTileWidth } from 'app/components/style/tiles';
import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { hasKey, toggleKey } from './query';

interface FilterGroupProps {
  title: string;
  options: readonly { name: string; key: string }[];
  /** The selected keys, joined by "_". May include keys of other groups, which `onChange` has to preserve. */
  selected?: string;
  onChange: (selected: string | undefined) => void;
  /** Whether to show all options. By default only the first row is shown. */
  isExpanded?: boolean;
  onToggle?: () => void;
  /** Shown in the header instead of the names of the selected options. */
  right?: ReactNode;
}

const PER_ROW = 3;
/**
 * The part of the screen width that isn't available for tiles: the strip next to the drawer, and the drawer's padding.
 */
const HORIZONTAL_MARGINS = 72;

export function FilterGroup({
  title,
  options,
  selected,
  onChange,
  isExpanded,
  onToggle,
  right,
}: FilterGroupProps) {
  const width = getTileWidth(useWindowDimensions().width - HORIZONTAL_MARGINS, PER_ROW, space.sm);
  const names = options.filter(({ key }) => hasKey(selected, key)).map(({ name }) => name);
  const hasMore = options.length > PER_ROW;
  return (
    <View style={styles.group}>
      <View style={styles.head}>
        <Text style={styles.title}>{title}</Text>
        {right ?? <Text style={styles.selectedNames}>{names.join('、')}</Text>}
        {hasMore && (
          <TouchableOpacity
            hitSlop={space.md}
            onPress={onToggle}
            accessibilityLabel={isExpanded ? '收起' : '展开'}
          >
            <Iconfont
              type="ic-drop"
              size={14}
              color={colors.inkFaint}
              style={isExpanded && styles.upsideDown}
            />
          </TouchableOpacity>
        )}
      </View>
      <View style={styles.tiles}>
        {(isExpanded ? options : options.slice(0, PER_ROW)).map(({ name, key }) => {
          const isSelected = hasKey(selected, key);
          return (
            <TouchableOpacity
              key={key}
              style={[styles.tile, { width }, isSelected && styles.selectedTile]}
              onPress={() => onChange(toggleKey(selected, key))}
              accessibilityRole="checkbox"
              aria-checked={isSelected}
            >
              <Text style={[font.small, isSelected && styles.selectedText]}>{name}</Text>
            </TouchableOpacity>
          );
        })}
      </View>
    </View>
  );
}

const styles = createStyles({
  group: { gap: space.md, paddingBottom: space.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  title: { flex: 1, fontWeight: '500' },
  selectedNames: { ...font.small, maxWidth: 100, color: colors.accent },
  upsideDown: { transform: [{ rotate: '180deg' }] },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: space.sm },
  tile: {
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.xs,
    borderRadius: theme.radius_xs,
    backgroundColor: colors.background,
  },
  selectedTile: { backgroundColor: colors.accentPale },
  selectedText: { color: colors.accent },
});
