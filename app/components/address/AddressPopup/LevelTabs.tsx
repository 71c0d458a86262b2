import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { View } from 'react-native';

interface LevelTabsProps {
  /** What is chosen, from the province down. */
  names: readonly string[];
  /** How many levels make a complete choice. */
  level: number;
  /** The levels, counted from 1, that may be opened again. */
  changeLevels: readonly number[];
  current: number;
  onChange: (tab: number) => void;
}

/** The chosen regions, and one more tab while a level is to be chosen. */
export function LevelTabs({ names, level, changeLevels, current, onChange }: LevelTabsProps) {
  const labels = names.length < level ? [...names, '请选择'] : names;
  return (
    <View style={styles.tabs} accessibilityRole="tablist">
      {labels.map((label, tab) => {
        const isOpen = tab === current;
        const isFixed = !changeLevels.includes(tab + 1);
        return (
          <TouchableOpacity
            // biome-ignore lint/suspicious/noArrayIndexKey: a level keeps its place
            key={tab}
            style={[styles.tab, isOpen && styles.open]}
            disabled={isFixed}
            onPress={() => onChange(tab)}
            accessibilityRole="tab"
            aria-selected={isOpen}
          >
            <Text style={[styles.label, isFixed && styles.fixedLabel, isOpen && styles.openLabel]}>
              {label}
            </Text>
          </TouchableOpacity>
        );
      })}
    </View>
  );
}

const styles = createStyles({
  tabs: {
    flexDirection: 'row',
    paddingHorizontal: space.md,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  tab: {
    width: 84,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  open: { borderBottomColor: colors.accent },
  label: { fontWeight: '500', color: colors.ink },
  fixedLabel: { color: colors.inkOff },
  openLabel: { color: colors.accent },
});
